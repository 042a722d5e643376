/*
 * Lists the unlocked recipes under their filters, then the discovered variations, then a few
 * placeholders for what is still unknown. readKnownRecipes turns each recipe into flat values,
 * arrangeRecipes applies the view, and remembered rows draw the result. View and selection belong
 * to the parent. A press on a recipe chooses it, a press on the chosen one calls onGoOn, and a
 * press on a variation hands its materials to onCombine.
 */
import { memo, type ReactElement, useDeferredValue, useEffect, useRef } from 'react';
import { useGame, useGameView } from '../../../../app/use-game.ts';
import type { Recipe } from '../../../../core/rules/database/records.ts';
import { formatSpan } from '../../../../core/rules/date-text.ts';
import type { RecipeId } from '../../../../core/rules/ids.ts';
import type { GameSession } from '../../../../core/session/game-session.ts';
import type { DiscoveredCombination } from '../../../../core/workshop/forging/combination-leads.ts';
import { getLocale } from '../../../../i18n/locale.ts';
import { translate } from '../../../../i18n/translate.ts';
import { ChoiceList } from '../../../kit/ChoiceList.tsx';
import { classNames } from '../../../kit/class-names.ts';
import { EmptyHint } from '../../../kit/EmptyHint.tsx';
import { ItemSlot } from '../../../kit/ItemSlot.tsx';
import { Panel } from '../../../kit/Panel.tsx';
import { pressProps } from '../../../kit/press.ts';
import { RarityBadge } from '../../../kit/RarityBadge.tsx';
import { normalizeRarity } from '../../../swords/rarity.ts';
import { SwordPicture } from '../../../swords/SwordPicture.tsx';
import { discoveryArt, recipeArt } from '../../../swords/sword-art.ts';
import { unitsOf } from '../../parts/texts.ts';
import { isFirstSword } from '../forge-tabs.ts';
import { ALL, arrangeRecipes, RECIPE_SORTS, type RecipeView, recipeCategories } from './recipe-list.ts';
import { checkRecipeStart } from './start-check.ts';

export interface RecipeListProps {
  view: RecipeView;
  onView: (view: RecipeView) => void;
  /**
   * Undefined when the bench has no recipe to show; no row is then marked as selected.
   */
  chosen: RecipeId | undefined;
  onChoose: (id: RecipeId) => void;
  /** The chosen one was pressed again. */
  onGoOn: () => void;
  /** Lays a combination out again on the other bench. */
  onCombine: (materials: DiscoveredCombination['materials']) => void;
}

/**
 * RecipeTools looks these up by the entries of RECIPE_SORTS, so a new sort needs a label here too.
 */
const SORT_LABELS = { skill: '推奨Lv順', rarity: 'レア度順', name: '名前順' } as const;
/**
 * Pairs of the id that is stored in view.rarity and the label shown for it, in the order of the
 * menu.
 */
const RARITY_CHOICES = [
  [ALL, 'すべて'],
  ['Common', 'コモン'],
  ['Uncommon', 'アンコモン'],
  ['Rare', 'レア'],
  ['Epic', 'エピック'],
  ['Legendary', '伝説'],
] as const;
/** Those in sight come at once, the others in the next moment: the book holds more than two hundred. */
const FIRST_ROWS = 16;
/** A few of those to come, to show that there are more. */
const MYSTERIES_SHOWN = 6;

export function RecipeList({
  view,
  onView,
  chosen,
  onChoose,
  onGoOn,
  onCombine,
}: RecipeListProps): ReactElement {
  const { game } = useGame();
  const { craft } = game;
  const known = useGameView(readKnownRecipes);
  // Only discoveries flagged as variations get rows of their own here; the heading above them
  // tells that they are sets of materials and not recipes.
  const variations = useGameView(() =>
    craft.getDiscoveredCombinations().filter(({ isVariation }) => isVariation),
  );
  const shown = arrangeRecipes(known, view);
  // The first render uses 16, and React then renders again in the background with the full length.
  // Of 200 recipes, 16 are drawn at once and the other 184 follow. A shorter list is not affected,
  // as slice stops at its end.
  const rowCount = useDeferredValue(shown.length, FIRST_ROWS);
  const list = useRef<HTMLDivElement>(null);
  // Runs once, so the list moves to the chosen row when it opens but does not jump at later
  // choices. A row already in view stays where it is, and without a selected row nothing happens.
  useEffect(() => {
    list.current!.querySelector('.is-selected')?.scrollIntoView({ block: 'nearest' });
  }, []);
  // Zero during the first sword, which leaves the whole undiscovered section out. Later it is the
  // total less the known ones, whatever the filters: 210 in all with 12 known gives 198, even if
  // only 3 are shown.
  const hidden = isFirstSword(game) ? 0 : craft.recipeManager.getRecipeCount() - known.length;
  return (
    <Panel title="レシピ" className="forge-recipes forge-list">
      {known.length > 1 && <RecipeTools recipes={known} view={view} onView={onView} />}
      <div ref={list} data-detailed className="rows">
        {shown.slice(0, rowCount).map((recipe) => (
          <RecipeRow
            key={recipe.RecipeID}
            {...recipe}
            locale={getLocale()}
            isSelected={recipe.RecipeID === chosen}
            onPress={recipe.RecipeID === chosen ? onGoOn : onChoose}
          />
        ))}
        {shown.length === 0 && (
          <EmptyHint>
            {known.length === 0
              ? 'まだ発見した魔剣がない。「配合」で素材を組んで掘り当てよう。'
              : 'この条件に合うレシピはない。種別とレア度を「すべて」に戻してみよう。'}
          </EmptyHint>
        )}
        {variations.length > 0 && (
          <>
            <h4 className="forge-list__head">
              {translate('掘り当てた配合（{n}）— レシピではなく素材の組。押すと卓へ戻す', {
                n: variations.length,
              })}
            </h4>
            {variations.map((variation) => (
              <VariationRow key={variation.signature} variation={variation} onCombine={onCombine} />
            ))}
          </>
        )}
        {hidden > 0 && <HiddenRecipes count={hidden} />}
      </div>
    </Panel>
  );
}

/**
 * What a row needs, as flat fields that are spread into its props. The records are built anew at
 * each reading, so handing a row the whole object would defeat its memo, which compares prop by
 * prop.
 */
interface KnownRecipe
  extends Pick<Recipe, 'RecipeID' | 'SwordName' | 'Category' | 'Rarity' | 'SkillRequirement'> {
  span: string;
  /** Why it cannot be forged now; else empty. */
  obstacle: string;
}

/**
 * Planned time and obstacle depend on the state of the game, so they are worked out here with each
 * reading and not inside the rows. The ids come from the unlocked recipes themselves, which is
 * what the non-null assertion on getRecipe rests on.
 */
const readKnownRecipes = ({ craft }: GameSession): KnownRecipe[] =>
  craft.recipeManager
    .getUnlockedRecipes()
    .map(({ RecipeID, SwordName, Category, Rarity, SkillRequirement }) => ({
      RecipeID,
      SwordName,
      Category,
      Rarity,
      SkillRequirement,
      span: formatSpan(craft.getPlannedForgeDays(RecipeID)),
      obstacle: checkRecipeStart(craft, craft.recipeManager.getRecipe(RecipeID)!),
    }));

/**
 * Receives all known recipes and not the filtered ones, so the other categories remain on offer
 * after one has been chosen. Each change sends back the whole view with one field replaced.
 */
function RecipeTools({
  recipes,
  view,
  onView,
}: Pick<RecipeListProps, 'view' | 'onView'> & { recipes: readonly Pick<Recipe, 'Category'>[] }) {
  // Puts the name of the filter before each value, as in レア度：レア. The type parameter keeps the
  // exact type of the id, so that onChange returns a value that fits the view; the rarities are
  // widened to string on purpose.
  const option = <Id extends string>(label: string, id: Id, value: string) => ({
    id,
    label: translate('{label}：{value}', { label, value }),
  });
  return (
    // biome-ignore lint/a11y/useSemanticElements: a field set would bring a frame and a legend of its own
    <div role="group" aria-label="レシピの絞り込みと並べ替え" className="forge-filters">
      <ChoiceList
        label="種別"
        value={view.category}
        options={[ALL, ...recipeCategories(recipes)].map((category) =>
          option('種別', category, category === ALL ? 'すべて' : category),
        )}
        onChange={(category) => onView({ ...view, category })}
      />
      <ChoiceList
        label="レア度"
        value={view.rarity}
        options={RARITY_CHOICES.map(([id, label]) => option<string>('レア度', id, label))}
        onChange={(rarity) => onView({ ...view, rarity })}
      />
      <ChoiceList
        label="並び順"
        value={view.sort}
        options={RECIPE_SORTS.map((sort) => option('並び順', sort, SORT_LABELS[sort]))}
        onChange={(sort) => onView({ ...view, sort })}
      />
    </div>
  );
}

/**
 * memo compares each of these props, so a change in any one redraws the row, and an unstable value
 * would redraw it every time.
 */
interface RecipeRowProps extends KnownRecipe {
  /** Another language draws the row anew. */
  locale: string;
  isSelected: boolean;
  /**
   * The selected row gets onGoOn and the others onChoose. A new selection therefore alters the
   * props of the old and the new row only, as long as the parent keeps both functions stable.
   */
  onPress: (id: RecipeId) => void;
}

/** Remembered, because a press changes only two of them. */
const RecipeRow = memo(function RecipeRow({
  RecipeID,
  SwordName,
  Category,
  Rarity,
  SkillRequirement,
  span,
  obstacle,
  isSelected,
  onPress,
}: RecipeRowProps): ReactElement {
  // Normalized once, so that the frame of the slot and the badge agree.
  const rarity = normalizeRarity(Rarity);
  return (
    <div
      data-coach="forge-recipe"
      data-first={isSelected || undefined}
      className={classNames('row is-clickable', isSelected && 'is-selected', obstacle && 'is-dim')}
      {...pressProps(() => onPress(RecipeID), isSelected)}
    >
      <ItemSlot rarity={rarity} glyph={<SwordPicture art={recipeArt(RecipeID, SwordName)} />} />
      <div className="row__main">
        <span className="forge-list__name">
          <span className="row__name">{SwordName}</span>
          {obstacle && <span className="bad">{obstacle}</span>}
        </span>
        <span className="sword-row__line sword-row__line--wraps muted">
          <RarityBadge size="sm" pips={false} rarity={rarity} />
          <span>{Category}</span>
          <span>{translate('推奨Lv.{level}・{span}', { level: SkillRequirement, span })}</span>
        </span>
      </div>
    </div>
  );
});

/**
 * A discovered set of materials that goes back to the other bench when pressed. One that is not
 * ready is dimmed and marked as short of materials, yet it can still be pressed.
 */
function VariationRow({
  variation,
  onCombine,
}: {
  variation: DiscoveredCombination;
  onCombine: RecipeListProps['onCombine'];
}): ReactElement {
  // The appearance key and the category may be absent, and the picture is then looked up with
  // empty strings in place of undefined.
  const { recipeId, name, appearanceKey = '', rarity, category = '', materials, bestQuality } = variation;
  // The needed amounts, joined into the visible line of the row.
  const units = materials.map((material) => unitsOf(material.name, material.need));
  // The same texts with the held amount in brackets, for the tooltip. Both arrays follow the order
  // of materials, which is why the index is enough to pair them.
  const held = materials.map((material, index) => `${units[index]}（${material.have}）`);
  return (
    <div
      className={classNames('row is-clickable', !variation.ready && 'is-dim')}
      title={held.join('・')}
      {...pressProps(() => onCombine(materials), null)}
    >
      <ItemSlot
        rarity={normalizeRarity(rarity)}
        glyph={<SwordPicture art={discoveryArt({ recipeId, name, appearanceKey, rarity, category })} />}
      />
      <div className="row__main">
        <span className="forge-list__name">
          <span className="row__name">{name}</span>
          {!variation.ready && <span className="bad">素材不足</span>}
        </span>
        <span className="muted">
          {translate('素材 {materials}／これまでの最高品質 {quality}', {
            materials: units.join(translate('＋')),
            quality: bestQuality,
          })}
        </span>
      </div>
    </div>
  );
}

/**
 * Draws at most six identical placeholders and sums up the rest. The caller leaves it out when
 * nothing is hidden.
 */
function HiddenRecipes({ count }: { count: number }): ReactElement {
  // With 198 hidden, six rows are drawn and 192 are summed up. With 4 hidden, four rows are drawn,
  // this is -2 and the closing line is omitted; at exactly 6 it is 0 and the line is omitted as
  // well.
  const more = count - MYSTERIES_SHOWN;
  return (
    <>
      <h4 className="forge-list__head">
        {translate('未発見（{n}）— 「配合」で素材を組み、掘り当てて習得する', { n: count })}
      </h4>
      {Array.from({ length: Math.min(count, MYSTERIES_SHOWN) }, (_, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: they are all alike
        <div key={index} className="row is-dim" title="未発見のレシピ（配合で掘り当てる）">
          <ItemSlot glyph="？" />
          <div className="row__main">
            <span className="row__name">？？？</span>
            <span className="muted">配合で掘り当てる</span>
          </div>
        </div>
      ))}
      {more > 0 && <p className="muted forge-list__more">{translate('…他 {n} 種', { n: more })}</p>}
    </>
  );
}
