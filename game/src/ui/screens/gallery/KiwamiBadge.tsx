import type { ReactElement } from 'react';
import { getLocale } from '../../../i18n/locale.ts';
import { MUSEUM_ART } from '../../assets/museum.ts';
import { classNames } from '../../kit/class-names.ts';
import { PixelImage } from '../../kit/PixelImage.tsx';

/** The picture is a piece of writing: only those who read its characters can read it. */
export function KiwamiBadge({ className, title }: { className?: string; title?: string }): ReactElement {
  const isReadable = ['ja', 'zh-Hant'].includes(getLocale());
  if (isReadable) {
    return <PixelImage src={MUSEUM_ART.kiwami} size={48} alt="極域" title={title} className={className} />;
  }
  return (
    <span className={classNames('kiwami-words', className)} title={title}>
      極域（札）
    </span>
  );
}
