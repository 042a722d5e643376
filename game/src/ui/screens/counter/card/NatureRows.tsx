/*
 * Shows a customer's traits as precisely as they are known: the exact value, else a rough band in
 * words, else a question mark. Three traits share one row component that makes this choice, while
 * lifespan and purse make it inline because their exact values are text and not meters. No trait
 * is computed or stored here, so what the nature object leaves undefined decides what the player
 * cannot see.
 */
import type { ReactElement, ReactNode } from 'react';
import type { VisibleCustomerNature } from '../../../../core/counter/customers/customer-nature.ts';
import type { Band } from '../../../../core/rules/balance/insight.ts';
import { formatSpan } from '../../../../core/rules/date-text.ts';
import { RawText } from '../../../../i18n/raw-text.ts';
import { Explained } from '../../../kit/Explained.tsx';
import { GlossaryTerm } from '../../../kit/GlossaryTerm.tsx';
import { formatGold } from '../../../kit/numbers.ts';
import { type MeterKind, StatMeter } from '../../../kit/StatMeter.tsx';
import {
  AMBITION_BAND_WORDS,
  BAND_PIPS,
  type BandWords,
  COMPATIBILITY_BAND_WORDS,
  ETHICS_BAND_WORDS,
  LIFESPAN_BAND_WORDS,
  PURSE_BAND_WORDS,
} from '../deal/readout-words.ts';

const TOO_WEAK_AN_EYE = '不明（鑑定眼が足りない）';

interface ReadoutProps {
  label: ReactNode;
  /**
   * Turns the label into an explained term; without it the label is drawn as it stands.
   */
  explanation?: string;
  children: ReactNode;
}

function Readout({ label, explanation, children }: ReadoutProps): ReactElement {
  return (
    <div className="readout">
      <span className="soft">
        {explanation ? <Explained explanation={explanation}>{label}</Explained> : label}
      </span>
      <span className="readout__value">{children}</span>
    </div>
  );
}

/**
 * The title tells the player why the value is hidden: for the purse the reason is too little
 * contact, for the other traits too weak an eye.
 */
const Unknown = ({ title }: { title: string }): ReactElement => (
  <span className="soft" title={title}>
    ？
  </span>
);

export interface NatureRowProps {
  label: ReactNode;
  /**
   * Wins over the band when both are given. The test is against undefined, so a trait of 0 still
   * draws a meter.
   */
  v: number | undefined;
  band: Band | undefined;
  /**
   * Must match the trait, since the same band reads differently for ambition and for ethics.
   */
  words: BandWords;
  kind: MeterKind;
}

/** A trait as a number, as a guess in words, or not at all: the game decides which of them there is. */
export function NatureRow({ label, v, band, words, kind }: NatureRowProps): ReactElement {
  if (v !== undefined) return <StatMeter kind={kind} label={label} value={v} />;
  // A pip lights when its number is at most the band's count, so a count of 2 lights pips 1 and 2
  // and leaves 3 dark. The pips are hidden from screen readers because the word beside them says
  // the same.
  return (
    <Readout label={label}>
      {band ? (
        <>
          <span className="band" aria-hidden="true">
            {[1, 2, 3].map((pip) => (
              <i key={pip} className={pip <= BAND_PIPS[band] ? 'pip is-on' : 'pip'} />
            ))}
          </span>
          {words[band]}
        </>
      ) : (
        <Unknown title={TOO_WEAK_AN_EYE} />
      )}
    </Readout>
  );
}

interface NatureRowsProps {
  nature: VisibleCustomerNature;
  /**
   * Comes from outside the nature and is a plain number, so its row has no band and no question
   * mark.
   */
  purchaseIntention: number;
}

export function NatureRows({ nature, purchaseIntention }: NatureRowsProps): ReactElement {
  // For lifespan and purse the three conditions exclude each other, so exactly one form is drawn,
  // and an exact 0 counts as known. An undefined capacity drops its whole row instead of showing a
  // question mark.
  const { lifespanDays, lifespanBand, purse, purseBand, purseCapacity } = nature;
  return (
    <>
      <NatureRow
        label="野心"
        v={nature.ambition}
        band={nature.ambitionBand}
        words={AMBITION_BAND_WORDS}
        kind="infamy"
      />
      <NatureRow
        label="倫理観"
        v={nature.ethics}
        band={nature.ethicsBand}
        words={ETHICS_BAND_WORDS}
        kind="fame"
      />
      <NatureRow
        label={<GlossaryTerm k="器（適合率）" />}
        v={nature.swordCompatibility}
        band={nature.swordCompatibilityBand}
        words={COMPATIBILITY_BAND_WORDS}
        kind="mana"
      />
      <Readout label="寿命">
        {lifespanDays !== undefined && <RawText text={formatSpan(lifespanDays)} />}
        {lifespanDays === undefined && lifespanBand && LIFESPAN_BAND_WORDS[lifespanBand]}
        {lifespanDays === undefined && !lifespanBand && <Unknown title={TOO_WEAK_AN_EYE} />}
      </Readout>
      <Readout label="購買意欲">
        <span className="num">{purchaseIntention}</span>
      </Readout>
      <Readout
        label="払える上限（懐）"
        explanation="無い袖は振れない。この人が出せる金の上限で、どの剣を選んでも動かない"
      >
        {purse !== undefined && (
          <b className="num" title={formatGold(purse)}>
            {formatGold(purse)}
          </b>
        )}
        {purse === undefined && purseBand && PURSE_BAND_WORDS[purseBand]}
        {purse === undefined && !purseBand && <Unknown title="もっと向き合えば分かる" />}
      </Readout>
      {purseCapacity !== undefined && (
        <Readout
          label="貯められる額"
          explanation="冒険者はLv15を超えて育つほど、稼ぎと貯蓄の上限が伸びる。今払える額は上の懐の中身"
        >
          <span className="num">{formatGold(purseCapacity)}</span>
        </Readout>
      )}
    </>
  );
}
