import type { ReactElement } from 'react';
import { useGame, useGameView } from '../../../../app/use-game.ts';
import { SURVEY_FEE } from '../../../../core/lives/cases/book/transport.ts';
import { formatSpan } from '../../../../core/rules/date-text.ts';
import { RawText } from '../../../../i18n/raw-text.ts';
import { formatGold } from '../../../kit/numbers.ts';
import { PixelButton } from '../../../kit/PixelButton.tsx';
import { CaseText } from '../../parts/CaseText.tsx';
import { caseText } from '../../parts/case-text.ts';
import { CaseTermsBox } from '../CaseTermsBox.tsx';
import { CaseChoice } from './CaseChoice.tsx';
import type { CaseSectionProps } from './case-action.ts';
import { casePersonName, NOT_AGREED } from './case-labels.ts';

const UNDECIDED = { id: '', label: '出発前に決める', disabled: true };
const ROUTES = [
  UNDECIDED,
  { id: 'direct', label: '近道・一か月' },
  { id: 'detour', label: '遠回り・二か月' },
];
const CARGOES = [
  UNDECIDED,
  { id: 'small', label: '元の荷・二個' },
  { id: 'extra', label: '荷を増やす・四個' },
  { id: 'selected', label: '欲しい素材に絞る・一個' },
];

/** The road, the cargo and the swords of a convoy or of two who travel together. */
export function TransportPlan({ record, act }: CaseSectionProps): ReactElement {
  const { id, kind, route = '', cargo = '', materialId = 0 } = record;
  const materials = useGameView((game) => game.getCaseMaterials(id), [id]);
  const { ok, turns, fee, chance, isSomebodyAway } = useGameView(
    (game) => game.previewCaseDeparture(id),
    [id],
  );
  const goods = [
    { id: 0, label: '相手の通常の荷' },
    ...materials.map(({ id: material, name, price }) => ({
      id: material,
      label: <RawText text={`${caseText(name)} · ${formatGold(price)}`} />,
    })),
  ];
  return (
    <>
      <div className="case-choices">
        <CaseChoice
          name="道を選ぶ"
          options={ROUTES}
          value={route}
          onChange={(chosen) => act((game) => game.configureContinuingCase(id, chosen, cargo || 'small'))}
        />
        <CaseChoice
          name="積む荷"
          options={CARGOES}
          value={cargo}
          onChange={(chosen) => act((game) => game.configureContinuingCase(id, route || 'detour', chosen))}
        />
        <CaseChoice
          name="買い取りたい素材"
          options={goods}
          value={materialId}
          onChange={(chosen) => act((game) => game.selectCaseMaterial(id, chosen))}
        />
      </div>
      {kind === 'convoy' ? (
        <ConvoyHelp record={record} act={act} />
      ) : (
        <p>
          <CaseText text="二人が今も別々の剣を所持していることが条件。弱い側の力量も、荷を守る見込みに影響する。" />
        </p>
      )}
      <p className="note">
        {turns > 0 ? (
          <CaseText
            text="支度費 {fee}・往復 {time}・荷を全量守る見込み {chance}%。失敗時は二個減る。"
            values={{ fee: formatGold(fee), time: formatSpan(turns), chance }}
          />
        ) : (
          <CaseText
            text={
              isSomebodyAway
                ? NOT_AGREED
                : '道と荷を決め、必要な剣の引き渡しを済ませると出発条件を確認できる。'
            }
          />
        )}
      </p>
      <CaseTermsBox>
        <CaseText text="近道で全量届けば、今回の素材買値は一割引き。素材代は別途必要。持ち主の運命によって仕事は中断する。" />
      </CaseTermsBox>
      <PixelButton disabled={!ok} onClick={() => act((game) => game.departContinuingCase(id))}>
        費用を払い、出発する
      </PixelButton>
    </>
  );
}

/** What can be done for the guard and the road before they set out. */
function ConvoyHelp({ record, act }: CaseSectionProps): ReactElement {
  const { game } = useGame();
  const { id, people, surveyed } = record;
  const [guard = 0, merchant = 0] = people;
  const guardName = casePersonName(game, record, guard);
  return (
    <>
      <p>街道の確認：120G・半月。全量を守る見込みが10ポイント上がる。成果や生還の保証はない。</p>
      <PixelButton
        variant="wood"
        size="sm"
        disabled={surveyed || game.getGold() < SURVEY_FEE}
        onClick={() => act(() => game.surveyContinuingCase(id))}
      >
        {surveyed ? (
          '街道の確認済み'
        ) : (
          <CaseText text="{name}へ確認を頼む" values={{ name: casePersonName(game, record, merchant) }} />
        )}
      </PixelButton>
      <p>
        <CaseText
          text="{name}は剣を受け取ってから旅立つ。どの一振りを、いくらで託そうか。"
          values={{ name: guardName }}
        />
      </p>
      <PixelButton variant="wood" size="sm" onClick={() => act(() => game.inviteCasePerson(id, guard))}>
        <CaseText text="{name}を商談に呼ぶ" values={{ name: guardName }} />
      </PixelButton>
    </>
  );
}
