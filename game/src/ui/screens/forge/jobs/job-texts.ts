import { translate } from '../../../../i18n/translate.ts';

/** The name of a blade that has shown nobody what it will be. */
export const namelessBlade = (category: string): string =>
  translate('名の無い一振り（{category}）', { category });
