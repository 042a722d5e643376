import { type ReactElement, useState } from 'react';
import { useGameView } from '../../../../app/use-game.ts';
import type { CasePersonView, InquiryPurpose } from '../../../../core/lives/cases/book/case-records.ts';
import { RawText } from '../../../../i18n/raw-text.ts';
import { formatGold } from '../../../kit/numbers.ts';
import { PixelButton } from '../../../kit/PixelButton.tsx';
import { CaseText } from '../../parts/CaseText.tsx';
import { caseText } from '../../parts/case-text.ts';
import { CaseTermsBox } from '../CaseTermsBox.tsx';
import { CaseChoice } from './CaseChoice.tsx';
import type { CaseSectionProps } from './case-action.ts';

const SCALES = [
  { id: 'short', label: '短い確認・80G・半月' },
  { id: 'full', label: '十分な調査・160G・一か月' },
] as const;

const describePerson = ({ name, power, estimated }: CasePersonView): string =>
  `${caseText(name)} · ${caseText('総合力')} ${estimated ? '≈' : ''}${power}`;

/** Whom to send where, to find out what about a rumoured material. */
export function InvestigationPlan({ record, act }: CaseSectionProps): ReactElement {
  const { id, people, locations = [], evidence } = record;
  const [person, setPerson] = useState(people[0] ?? 0);
  const [place, setPlace] = useState(locations[0] ?? '');
  const [purpose, setPurpose] = useState<InquiryPurpose>('testimony');
  const [isThorough, setThorough] = useState(false);
  const travellers = useGameView((game) => game.getCasePeople());
  const { ok, reason, fee, chance, familiarity } = useGameView(
    (game) => game.previewCaseInvestigation(id, person, place, purpose, isThorough),
    [id, person, place, purpose, isThorough],
  );
  const purposes: { id: InquiryPurpose; label: string; disabled?: boolean }[] = [
    { id: 'testimony', label: '人に聞く' },
    { id: 'trace', label: '痕跡を確かめる' },
    { id: 'sample', label: '現物を持ち帰る', disabled: !evidence.includes(`trace:${place}`) },
  ];
  return (
    <>
      <div className="case-choices">
        <CaseChoice
          name="調査を頼む相手"
          options={travellers.map((traveller) => ({
            id: traveller.id,
            label: <RawText text={describePerson(traveller)} />,
            disabled: !traveller.available || traveller.busy,
          }))}
          value={person}
          onChange={setPerson}
        />
        <CaseChoice
          name="調べる場所"
          options={locations.map((location) => ({ id: location, label: <CaseText text={location} /> }))}
          value={place}
          onChange={setPlace}
        />
        <CaseChoice name="調査の目的" options={purposes} value={purpose} onChange={setPurpose} />
        <CaseChoice
          name="調査の規模"
          options={SCALES}
          value={isThorough ? 'full' : 'short'}
          onChange={(scale) => setThorough(scale === 'full')}
        />
      </div>
      <CaseTermsBox>
        <CaseText text="現物回収は痕跡を確認した場所で頼める。十分な調査は回収の見込みを25ポイント上げ、土地勘も効く。同じ相手・季節・場所・目的・規模は繰り返せない。" />
      </CaseTermsBox>
      {chance !== undefined && (
        <p className="note">
          <CaseText
            text="現物回収の見込み {chance}%・土地勘の補正 {delta}ポイント。"
            values={{ chance, delta: familiarity }}
          />
        </p>
      )}
      {!ok && (
        <p role="status" className="warn">
          <CaseText text={reason} />
        </p>
      )}
      <PixelButton
        disabled={!ok}
        onClick={() => act((game) => game.investigateContinuingCase(id, person, place, purpose, isThorough))}
      >
        <CaseText text="調査費 {fee} を払って依頼する" values={{ fee: formatGold(fee) }} />
      </PixelButton>
    </>
  );
}
