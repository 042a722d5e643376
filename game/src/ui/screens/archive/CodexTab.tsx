/*
 * Draws the codex of recipes, grouped into sections by kind of sword. CodexTab reads the sections
 * and the leads from the game in one view, CodexSections limits how many cards are drawn at first,
 * and RecipeEntry picks an open or a locked card for each recipe. A locked card hides the sword's
 * name and may list the materials of a lead. The filter is owned by the parent: the button reports
 * a change, and the new value comes back as a prop.
 */
import type { ReactElement } from 'react';
import { useGame, useGameView } from '../../../app/use-game.ts';
import { audio } from '../../../audio/bus.ts';
import type { Recipe } from '../../../core/rules/database/records.ts';
import type { CombinationLead } from '../../../core/workshop/forging/combination-leads.ts';
import { RawText } from '../../../i18n/raw-text.ts';
import { translate } from '../../../i18n/translate.ts';
import { CODEX_ART } from '../../assets/index.ts';
import { Card } from '../../kit/Card.tsx';
import { EmptyHint } from '../../kit/EmptyHint.tsx';
import { firstRows, useGrowingCount } from '../../kit/GrowingList.tsx';
import { ItemSlot } from '../../kit/ItemSlot.tsx';
import { PixelImage } from '../../kit/PixelImage.tsx';
import { RarityBadge } from '../../kit/RarityBadge.tsx';
import { normalizeRarity } from '../../swords/rarity.ts';
import { SwordPicture } from '../../swords/SwordPicture.tsx';
import { swordArt } from '../../swords/sword-art.ts';
import { unitsOf } from '../parts/texts.ts';
import { type CodexSection, listCodexSections } from './codex.ts';

/** As good as all: a lead takes materials that the smith knows inside out. */
const ALL_LEADS = 200;

interface CodexTabProps {
  /**
   * Counts over the whole codex, so the figure beside the button does not change with the filter.
   */
  completion: { crafted: number; total: number };
  onlyCrafted: boolean;
  onOnlyCrafted: (onlyCrafted: boolean) => void;
}

export function CodexTab({ completion, onlyCrafted, onOnlyCrafted }: CodexTabProps): ReactElement {
  // The leads are keyed by recipe id so that each card finds its own without a search. The filter
  // is listed as a dependency because the reading function closes over it; without that the
  // sections could go stale after a click.
  const { sections, leads } = useGameView(
    ({ craft }) => ({
      sections: listCodexSections(
        craft.getRecipeManager().getAllRecipes(),
        ({ RecipeID }) => craft.hasCraftedRecipe(RecipeID),
        onlyCrafted,
      ),
      leads: new Map(craft.getCombinationLeads(ALL_LEADS).map((lead) => [lead.recipeId, lead])),
    }),
    [onlyCrafted],
  );
  return (
    <div className="codex">
      <p className="soft">
        魔剣は、素材の組み合わせから掘り当てて覚える。炉の「配合して掘り当てる」でメイン素材を決め、サブを添えて打つ。合致すれば、そのレシピが図鑑に載る。
      </p>
      <div className="codex__tools">
        <button
          type="button"
          className="chip"
          aria-pressed={onlyCrafted}
          onClick={() => {
            // The button's text names the view that a click leads to, while aria-pressed tells the
            // present state.
            audio.se('se_ui_click');
            onOnlyCrafted(!onlyCrafted);
          }}
        >
          {onlyCrafted ? '未発見も並べる' : '覚えた剣だけ'}
        </button>
        <span>
          {'覚えた '}
          <b className="num">{`${completion.crafted} / ${completion.total}`}</b>
          {' 振り'}
        </span>
      </div>
      {sections.length === 0 && <EmptyHint>まだ一振りも覚えていない。炉で配合して掘り当てる。</EmptyHint>}
      <CodexSections key={`${onlyCrafted}`} sections={sections} leads={leads} />
    </div>
  );
}

interface CodexSectionsProps {
  sections: readonly CodexSection[];
  /**
   * Holds recipes with a lead only, so a lookup may well give undefined.
   */
  leads: ReadonlyMap<number, CombinationLead>;
}

/**
 * The parent keys this component by the filter. Switching it mounts a fresh one, so the number of
 * cards shown starts over instead of carrying on from the other list.
 */
function CodexSections({ sections, leads }: CodexSectionsProps): ReactElement {
  // Sums the recipes that are listed, not each section's total, which also counts those the filter
  // left out. A filtered section that reads 1 / 2 adds 1 here.
  const all = sections.reduce((sum, { recipes }) => sum + recipes.length, 0);
  // One count runs across all sections, so the cut may fall in the middle of one. The heading
  // still shows that section's full figures, and the end element has to come after the last
  // section.
  const [count, end] = useGrowingCount(all, { screenful: 22 });
  return (
    <div className="codex">
      {firstRows(sections, 'recipes', count).map(({ category, crafted, total, recipes }) => (
        <section key={category} className="codex__section">
          <h3>
            <b>{category}</b>
            <span className="soft">{`${crafted} / ${total}`}</span>
          </h3>
          <div className="codex-cards">
            {recipes.map((recipe) => (
              <RecipeEntry key={recipe.RecipeID} recipe={recipe} lead={leads.get(recipe.RecipeID)} />
            ))}
          </div>
        </section>
      ))}
      {end}
    </div>
  );
}

function RecipeEntry({ recipe, lead }: { recipe: Recipe; lead: CombinationLead | undefined }): ReactElement {
  const { craft } = useGame().game;
  const { RecipeID, SwordName } = recipe;
  const rarity = normalizeRarity(recipe.Rarity);
  // The locked card never renders SwordName, not even as a title. Only the rarity shows, along
  // with the lead's materials if there is one.
  if (!craft.hasCraftedRecipe(RecipeID)) {
    return (
      <Card variant="wood" className={lead?.ready ? 'codex-card is-locked is-ready' : 'codex-card is-locked'}>
        <ItemSlot size="sm" glyph={<PixelImage src={CODEX_ART.undiscovered} size={48} />} />
        <div className="codex-card__text">
          <div className="codex-card__head">
            <b>？？？</b>
            <RarityBadge size="sm" pips={false} rarity={rarity} />
          </div>
          {lead && <LeadMaterials lead={lead} />}
        </div>
      </Card>
    );
  }
  // Reached only for a forged recipe, so the count and the best quality have something to
  // describe.
  const count = craft.getRecipeCraftCount(RecipeID);
  const quality = craft.getRecipeBestQuality(RecipeID);
  // The picture is asked for with Appraised set to true, so it does not depend on whether any
  // single sword of this kind has been appraised.
  return (
    <Card className="codex-card">
      <ItemSlot rarity={rarity} glyph={<SwordPicture art={swordArt({ ...recipe, Appraised: true })} />} />
      <div className="codex-card__text">
        <div className="codex-card__head" title={SwordName}>
          <b>{SwordName}</b>
          <RarityBadge size="sm" pips={false} rarity={rarity} />
        </div>
        <p className="soft">
          <RawText text={translate('制作 {count} 回・最高品質 {quality}', { count, quality })} />
        </p>
      </div>
    </Card>
  );
}

/** What the smith has guessed of a sword that was never forged here. */
function LeadMaterials({ lead }: { lead: CombinationLead }): ReactElement {
  // Having exactly the needed number is enough: need 3, have 3 is marked ok, have 2 is marked bad.
  // The closing tag follows the lead's own ready flag and is not worked out from these rows, so
  // the two agree only as far as the lead does.
  return (
    <>
      <ul>
        {lead.materials.map(({ materialId, name, need, have }) => (
          <li key={materialId} className={have >= need ? 'ok' : 'bad'}>
            <RawText text={unitsOf(name, need)} />
            {`（${have}）`}
          </li>
        ))}
      </ul>
      {lead.ready && <span className="tag tag--good">いま打てる</span>}
    </>
  );
}
