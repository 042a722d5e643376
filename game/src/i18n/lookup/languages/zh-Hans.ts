export const files = import.meta.glob<Record<string, string>>('../../store/**/zh-Hans.ts', {
  eager: true,
  import: 'texts',
});
