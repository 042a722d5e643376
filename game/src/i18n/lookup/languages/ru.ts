export const files = import.meta.glob<Record<string, string>>('../../store/**/ru.ts', {
  eager: true,
  import: 'texts',
});
