export const files = import.meta.glob<Record<string, string>>('../../store/**/zh-Hant.ts', {
  eager: true,
  import: 'texts',
});
