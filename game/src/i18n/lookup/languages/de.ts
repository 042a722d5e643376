export const files = import.meta.glob<Record<string, string>>('../../store/**/de.ts', {
  eager: true,
  import: 'texts',
});
