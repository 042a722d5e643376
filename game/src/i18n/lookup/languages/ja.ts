export const files = import.meta.glob<Record<string, string>>('../../store/**/ja.ts', {
  eager: true,
  import: 'texts',
});
