/*
 * Turns a combination preview into what the player reads before lighting the forge. Hints stand in
 * for the verdict until there is a preview and a main material. After that come the tags, a name,
 * the figures and, for a mix that matches no recipe, a note on its look. A recipe not yet learned
 * is kept a surprise, so its rarity and base value are held back here and in the figures.
 * Everything is derived from the props.
 */
import type { ReactElement } from 'react';
import { formatSpan, formatTurnDate } from '../../../../core/rules/date-text.ts';
import type { CombinationPreview } from '../../../../core/workshop/forging/combinations.ts';
import { translate } from '../../../../i18n/translate.ts';
import { classNames } from '../../../kit/class-names.ts';
import { formatGold } from '../../../kit/numbers.ts';
import { RarityBadge } from '../../../kit/RarityBadge.tsx';
import { normalizeRarity } from '../../../swords/rarity.ts';
import { SwordPicture } from '../../../swords/SwordPicture.tsx';
import { appearanceGlyph } from '../../../swords/sword-art.ts';
import { Fact, Facts } from '../Facts.tsx';

export interface CombinationVerdictProps {
  preview: CombinationPreview | null;
  /**
   * Passed apart from the preview because a preview can exist for a table that has only sub
   * materials.
   */
  hasMain: boolean;
}

/** What the table would become, as far as the smith can tell before it burns. */
export function CombinationVerdict({ preview, hasMain }: CombinationVerdictProps): ReactElement {
  // Comes before the check for a main material: an empty table lacks that too, and would otherwise
  // ask for a main one first.
  if (!preview) return <p>素材を1つ以上選ぶと、できあがる魔剣を予測する。</p>;
  if (!hasMain) return <p>メイン素材を1つ選ぶと、魔剣の方向性が定まる。</p>;
  // isNewRecipe outranks matched in the tag: a new recipe gets the unlock tag, a match that is not
  // new the tag for a fixed recipe, and anything else counts as a variation.
  const { matched, isNewRecipe, alreadyTried, rarity } = preview;
  return (
    <>
      <p className="combo-verdict__tags">
        <span className={classNames('tag', isNewRecipe ? 'tag--unlock' : matched && 'tag--good')}>
          {isNewRecipe ? '★ 未知のレシピ！' : matched ? '確定レシピ' : '変異（レシピ非合致）'}
        </span>
        {!isNewRecipe && <RarityBadge rarity={normalizeRarity(rarity)} />}
        {!alreadyTried && <span className="tag tag--info">初めての配合</span>}
      </p>
      <p data-first className="combo-verdict__name">
        {combinationName(preview)}
      </p>
      {alreadyTried && (
        <p>
          <b>打ったことがある配合</b>{' '}
          <span className="muted">
            {translate('{count}回・最高品質 {quality}・初回 {date}', {
              count: alreadyTried.times,
              quality: alreadyTried.bestQuality,
              date: formatTurnDate(alreadyTried.firstCraftedDay),
            })}
          </span>
        </p>
      )}
      {isNewRecipe && (
        <>
          <p>この組み合わせは、まだ会得していない確定レシピに合致している。</p>
          <p>炉に入れれば新しい魔剣のレシピを会得できる。何が生まれるかは打ってみてのお楽しみ。</p>
        </>
      )}
      <CombinationFacts preview={preview} />
      {!matched && <Variation preview={preview} />}
    </>
  );
}

/** Its own name where one is known, else what kind of blade it will be. */
function combinationName({ recipeKnown, resultName, alreadyTried, category }: CombinationPreview): string {
  // Tries the recipe's result name, then the name from an earlier try of the same mix, then
  // question marks with the translated category. An unknown recipe never forged before thus shows
  // only its category.
  return recipeKnown ? resultName : (alreadyTried?.name ?? `？？？（${translate(category)}）`);
}

function CombinationFacts({ preview }: { preview: CombinationPreview }): ReactElement {
  const { isNewRecipe, baseValue, materialCost, forgeDays, skillRequirement } = preview;
  // A new recipe is never marked as a loss, since the warning would give away something about its
  // hidden value. Equal amounts do count: a value of 300 against a cost of 300 is a loss, 301 is
  // not.
  const isLoss = !isNewRecipe && baseValue <= materialCost;
  return (
    <>
      <Facts>
        {!isNewRecipe && (
          <Fact label="基準価値" tone={isLoss ? 'bad' : undefined}>
            {formatGold(baseValue)}
          </Fact>
        )}
        <Fact label="素材原価">{formatGold(materialCost)}</Fact>
        <Fact label="かかる時間">{formatSpan(forgeDays)}</Fact>
        <Fact label="推奨スキル">{`Lv.${skillRequirement}`}</Fact>
      </Facts>
      {isLoss && (
        <p className="bad">
          素材原価を下回る — このままでは打つほど損をする。個数や組み合わせを変えてみよう。
        </p>
      )}
    </>
  );
}

const VARIATION_NOTE =
  '変異はレシピ帳（レシピから打つ）には載らない — 素材の組がそのまま一振りを決める。打てば「掘り当てた配合」に残り、そこから何度でも組み直せる。';

/**
 * Rendered only without a match and after the check for a main material, so there is a main
 * material to name.
 */
function Variation({ preview }: { preview: CombinationPreview }): ReactElement {
  return (
    <>
      <div className="combo-verdict__look">
        <SwordPicture art={appearanceGlyph(preview.appearanceKey)} />
        <p>
          どのレシピにも当てはまらない組み合わせ。姿はメイン素材の
          <b>「{preview.mainMaterialName}」</b>
          に引かれる。
        </p>
      </div>
      <p className="muted">{VARIATION_NOTE}</p>
    </>
  );
}
