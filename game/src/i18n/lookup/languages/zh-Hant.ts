export const topics = import.meta.glob<Record<string, string>>('../../store/**/zh-Hant.ts', {
  eager: true,
  import: 'texts',
});
