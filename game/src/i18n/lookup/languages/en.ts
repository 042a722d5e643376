export const files = import.meta.glob<Record<string, string>>(
  ['../../store/**/en.ts', '!../../store/rules/en.ts'],
  { eager: true, import: 'texts' },
);
