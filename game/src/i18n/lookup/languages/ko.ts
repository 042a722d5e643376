export const files = import.meta.glob<Record<string, string>>('../../store/**/ko.ts', {
  eager: true,
  import: 'texts',
});
