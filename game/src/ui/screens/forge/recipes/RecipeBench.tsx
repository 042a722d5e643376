/*
 * Joins the recipe list, the card of the chosen recipe and the controls that start forging it. The
 * player's choice is held by the parent and changed through updater functions; the recipe actually
 * shown, its blocker and the usable melt swords are derived here from that choice and the game.
 * Choosing a row changes recipeId, pressing the chosen row again moves focus towards the forge
 * button or the remedy, and lighting the forge passes the derived values to startForging.
 */
import { type ReactElement, type ReactNode, useCallback } from 'react';
import { logMoment } from '../../../../app/moment.ts';
import { useGame, useGameView } from '../../../../app/use-game.ts';
import { audio } from '../../../../audio/bus.ts';
import type { RecipeId, SwordId } from '../../../../core/rules/ids.ts';
import type { GameSession } from '../../../../core/session/game-session.ts';
import type { DiscoveredCombination } from '../../../../core/workshop/forging/combination-leads.ts';
import type { ForgeEffort } from '../../../../core/workshop/records.ts';
import { isFeatureOpen } from '../../../../guide/features.ts';
import { handFocus } from '../../../input/focus.ts';
import { EmptyHint } from '../../../kit/EmptyHint.tsx';
import { showsFocus } from '../../../kit/layer-focus.ts';
import { PixelButton } from '../../../kit/PixelButton.tsx';
import { COACH_ATTRIBUTE } from '../../../markers.ts';
import { EffortChoice, MishapChance } from '../EffortChoice.tsx';
import { ForgeBench } from '../ForgeBench.tsx';
import { ForgeBlockerRemedy } from '../ForgeBlockerRemedy.tsx';
import { isFirstSword } from '../forge-tabs.ts';
import { LightForgeButton } from '../LightForgeButton.tsx';
import { MeltChoice } from './MeltChoice.tsx';
import { RecipeCard } from './RecipeCard.tsx';
import { RecipeList } from './RecipeList.tsx';
import { ALL, arrangeRecipes, type RecipeView } from './recipe-list.ts';
import { findRecipeBlocker } from './start-check.ts';

/** Where the forge cannot be lit, what is in the way leads on. */
const WAY_ON = `[${COACH_ATTRIBUTE}="forge-light"]:enabled, .forge-remedy button`;

/** Whoever presses the recipe that is chosen already wants to begin. */
function goOnToForge(): void {
  // A disabled forge button does not match the selector, so while something blocks the start the
  // remedy's button is found instead. If neither is there, the press does nothing.
  const next = document.querySelector<HTMLElement>(WAY_ON);
  // Focus moves on only if the element that has it now passes showsFocus; otherwise it stays where
  // it is.
  if (next && document.activeElement && showsFocus(document.activeElement)) handFocus(next, true);
}

/** What the player has chosen here, kept while the window is open. */
export interface RecipeChoice {
  view: RecipeView;
  /**
   * Undefined when no recipe was unlocked at the start. It may also name a recipe that the present
   * filters hide.
   */
  recipeId: RecipeId | undefined;
  /**
   * Swords picked for melting. The list can hold ids that are no longer usable, so the bench
   * filters it before use.
   */
  melted: readonly SwordId[];
  isMeltOpen: boolean;
  effort: ForgeEffort;
}

/** At the first page of the book. */
export const firstRecipeChoice = ({ craft }: GameSession): RecipeChoice => ({
  view: { category: ALL, rarity: ALL, sort: 'skill' },
  recipeId: craft.recipeManager.getUnlockedRecipes()[0]?.RecipeID,
  melted: [],
  isMeltOpen: false,
  effort: 'steady',
});

export interface RecipeBenchProps {
  choice: RecipeChoice;
  /**
   * Takes a function from the old choice to the new one, so that several changes made in one go
   * build on each other and none overwrites the rest.
   */
  onChange: (change: (choice: RecipeChoice) => RecipeChoice) => void;
  onCombine: (materials: DiscoveredCombination['materials']) => void;
  onShowRunning: () => void;
  onClose: () => void;
  pouch: ReactNode;
}

export function RecipeBench(props: RecipeBenchProps): ReactElement {
  const { choice, onChange, onCombine, onShowRunning, onClose, pouch } = props;
  const { game, refresh, pushToast } = useGame();
  const { craft } = game;
  // Replaces only the named fields: change({ melted: [] }) keeps the view, the recipe and the
  // effort.
  const change = (part: Partial<RecipeChoice>) => onChange((current) => ({ ...current, ...part }));
  // Must keep its identity between renders, since the remembered rows of RecipeList receive it as
  // onPress and a new function would redraw them all. It therefore calls onChange directly, as
  // change is made anew on each render.
  const choose = useCallback(
    (recipeId: RecipeId) => {
      audio.se('se_ui_click');
      onChange((current) => ({ ...current, recipeId }));
    },
    [onChange],
  );

  const known = useGameView(() => craft.recipeManager.getUnlockedRecipes());
  const shown = arrangeRecipes(known, choice.view);
  // Falls back to the first recipe shown when the chosen one is filtered out, and to undefined
  // when nothing is shown. The stored recipeId is left alone, so widening the filters brings the
  // earlier choice back.
  const recipe = shown.find(({ RecipeID }) => RecipeID === choice.recipeId) ?? shown[0];
  // Undefined without a recipe, null when nothing is in the way, else the blocker. The forge
  // button needs exactly null, while the remedy appears only for a real blocker.
  const blocker = useGameView(({ craft }) => recipe && findRecipeBlocker(craft, recipe), [recipe]);
  // Empty while reforging is not open yet, which hides MeltChoice and also drops whatever was
  // picked.
  const meltable = useGameView(() => (isFeatureOpen(game, 'reforge') ? craft.getReforgeableSwords() : []));
  // A picked sword may have been given away on another tab.
  const melted = choice.melted.filter((id) => meltable.includes(id));
  const canGoAllOut = craft.isForgeTendingUnlocked();
  // During the first sword the effort choice, the note on slips and the mishap chance are left
  // out, so nothing here changes the effort from its starting value.
  const isFirst = isFirstSword(game);

  const lightForge = () => {
    if (!recipe) return;
    // A result of zero or less means that forging did not start. The reason comes from
    // getLastError, or a general text if that is empty, and the early return keeps the picks for
    // another try. The filtered list is passed, not choice.melted.
    if (craft.startForging(recipe.RecipeID, melted, choice.effort) <= 0) {
      pushToast(craft.getLastError() || '着手できなかった', 'bad');
      return;
    }
    audio.se('se_forge_stoke');
    logMoment(game, 'forge:recipe');
    pushToast(`炉に火を入れた — 「${recipe.SwordName}」を仕込んだ`, 'good');
    // The picked swords have gone into this job, so they must not be carried into the next one.
    // Recipe and effort stay as chosen for a further start.
    change({ melted: [] });
    refresh();
  };

  return (
    <ForgeBench
      pouch={pouch}
      list={
        <RecipeList
          view={choice.view}
          onView={(view) => change({ view })}
          chosen={recipe?.RecipeID}
          onChoose={choose}
          onGoOn={goOnToForge}
          onCombine={onCombine}
        />
      }
      detail={
        recipe ? (
          <>
            <RecipeCard recipe={recipe}>
              {meltable.length > 0 && (
                <MeltChoice
                  swordIds={meltable}
                  picks={melted}
                  onPick={(picks) => change({ melted: picks })}
                  isOpen={choice.isMeltOpen}
                  onOpen={(isMeltOpen) => change({ isMeltOpen })}
                />
              )}
            </RecipeCard>
            {!isFirst && (
              <p className="muted">
                渾身の手滑りは製作中の半月ごとに抽選され、疵が残る。長い製作ほど抽選回数も増える。技能の付与は完成時に決まる。
              </p>
            )}
          </>
        ) : (
          <EmptyHint>レシピを選んでください</EmptyHint>
        )
      }
      actions={
        <>
          {!isFirst && (
            <EffortChoice
              effort={choice.effort}
              onChange={(effort) => change({ effort })}
              canGoAllOut={canGoAllOut}
            />
          )}
          <PixelButton act="leave" onClick={onClose}>
            やめる
          </PixelButton>
          <LightForgeButton disabled={!recipe || blocker !== null} onClick={lightForge} />
        </>
      }
      note={
        <>
          {blocker && <ForgeBlockerRemedy blocker={blocker} onShowRunning={onShowRunning} />}
          {!isFirst && canGoAllOut && <MishapChance />}
        </>
      }
    />
  );
}
