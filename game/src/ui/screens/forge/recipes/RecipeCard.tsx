/*
 * Shows a recipe before it is forged: the blade, its base figures, the planned time and the
 * materials it asks for. The base figures come straight from the recipe, while time and materials
 * are read through craft, because they depend on the state of the game. The blade is passed on as
 * already appraised, in keeping with the note that such a sword needs no appraisal. Children are
 * drawn at the foot of the panel, where RecipeBench places the melt choice.
 */
import type { ReactElement, ReactNode } from 'react';
import { useGameView } from '../../../../app/use-game.ts';
import type { Recipe } from '../../../../core/rules/database/records.ts';
import { formatSpan } from '../../../../core/rules/date-text.ts';
import { translate } from '../../../../i18n/translate.ts';
import { ItemSlot } from '../../../kit/ItemSlot.tsx';
import { materialIcon } from '../../../kit/material-icon.tsx';
import { formatGold } from '../../../kit/numbers.ts';
import { Panel } from '../../../kit/Panel.tsx';
import { RarityBadge } from '../../../kit/RarityBadge.tsx';
import { normalizeRarity } from '../../../swords/rarity.ts';
import { BladeShowcase } from '../BladeShowcase.tsx';
import { Fact, Facts } from '../Facts.tsx';
import { recipeNeeds } from './start-check.ts';

/** All that is known of a recipe before it is forged. */
export function RecipeCard({ recipe, children }: { recipe: Recipe; children?: ReactNode }): ReactElement {
  // The reader uses recipe, which is why it is listed as a dependency: time and needs have to
  // follow when another recipe is chosen. Each need becomes a line of held against needed, so 2 of
  // 3 reads 2/3 and is marked bad, while 3/3 already counts as enough. A minimum quality of 0
  // means no demand and gets no line.
  const { span, needs } = useGameView(
    ({ craft }) => ({
      span: formatSpan(craft.getPlannedForgeDays(recipe.RecipeID)),
      needs: recipeNeeds(craft, recipe),
    }),
    [recipe],
  );
  return (
    <Panel variant="parch" className="forge-card">
      <div className="forge-card__head">
        <BladeShowcase sword={{ ...recipe, Appraised: true }} />
        <div className="forge-card__about">
          <div className="forge-card__kind">
            <h3 className="forge-card__name">{recipe.SwordName}</h3>
            <RarityBadge rarity={normalizeRarity(recipe.Rarity)} />
          </div>
          <p>{recipe.Description}</p>
          <Facts>
            <Fact label="品質">{recipe.BaseQuality}</Fact>
            <Fact label="種別">{recipe.Category}</Fact>
            <Fact label="かかる時間">{span}</Fact>
            <Fact label="推奨スキル">{`Lv.${recipe.SkillRequirement}`}</Fact>
            <Fact label="基準価格">{formatGold(recipe.BasePrice)}</Fact>
          </Facts>
        </div>
      </div>
      <ul className="forge-needs">
        {needs.map(({ materialId, name, need, have, minQuality }) => (
          <li key={materialId}>
            <ItemSlot size="sm" glyph={materialIcon(materialId, name)} />
            <div>
              <b className={have >= need ? 'num good' : 'num bad'}>{`${have}/${need}`}</b>
              <p>{name}</p>
              {minQuality > 0 && <p className="muted">{translate('品質{q}以上', { q: minQuality })}</p>}
            </div>
          </li>
        ))}
      </ul>
      <p className="muted">※打ち上がったその瞬間、鉄が産声をあげて姿を決める（鑑定は要らない）。</p>
      {children}
    </Panel>
  );
}
