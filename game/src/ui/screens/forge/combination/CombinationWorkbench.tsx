/*
 * Lets the player lay out a free mix of materials, see what it would become and light the forge
 * with it. The workbench owns the table as state, and the material list only proposes moves,
 * worked out by the functions of combination-table. Each new table leads to a new preview, and
 * table and preview together decide whether an obstacle keeps the forge from being lit. A
 * successful start empties the table, refreshes the game view and then tells the parent.
 */
import { type ReactElement, type ReactNode, useState } from 'react';
import { logMoment } from '../../../../app/moment.ts';
import { useGame, useGameView } from '../../../../app/use-game.ts';
import { audio } from '../../../../audio/bus.ts';
import type { Recipe } from '../../../../core/rules/database/records.ts';
import type { GameSession } from '../../../../core/session/game-session.ts';
import type { MaterialNeed } from '../../../../core/workshop/forging/combination-leads.ts';
import {
  type CombinationPreview,
  MAX_COMBINATION_UNITS,
  MAX_SUB_MATERIAL_KINDS,
} from '../../../../core/workshop/forging/combinations.ts';
import type { ForgeEffort } from '../../../../core/workshop/records.ts';
import { ChipFilter } from '../../../kit/ChipFilter.tsx';
import { classNames } from '../../../kit/class-names.ts';
import { EmptyHint } from '../../../kit/EmptyHint.tsx';
import { Panel } from '../../../kit/Panel.tsx';
import { EffortChoice, MishapChance } from '../EffortChoice.tsx';
import { ForgeBench } from '../ForgeBench.tsx';
import { ForgeBlockerRemedy } from '../ForgeBlockerRemedy.tsx';
import { LightForgeButton } from '../LightForgeButton.tsx';
import { quantityAtOrAbove } from '../material-quantity.ts';
import { CombinationLeads } from './CombinationLeads.tsx';
import { CombinationMaterialRow, type StockedMaterial } from './CombinationMaterialRow.tsx';
import { CombinationVerdict } from './CombinationVerdict.tsx';
import { findCombinationObstacle, findMastersRecipe } from './combination-check.ts';
import {
  type CombinationTable,
  combinationInputs,
  EMPTY_COMBINATION_PRESET,
  findOnTable,
  loadMaterialPreset,
  mainOf,
  setMaterialFloor,
  stepMaterialQuantity,
  subsOf,
  type TableMove,
  toggleMaterialRole,
  unitsOn,
} from './combination-table.ts';
import { MastersFirstBlade } from './MastersFirstBlade.tsx';
import './CombinationWorkbench.css';

export interface CombinationWorkbenchProps {
  /** Materials that lie there from the start. */
  preset: readonly MaterialNeed[];
  /**
   * Called last after a successful start, when the table has been reset and the refresh requested.
   */
  onForged: () => void;
  /**
   * Handed on to the remedy shown for a blocker.
   */
  onShowRunning: () => void;
  pouch: ReactNode;
}

/**
 * Also bounds what the tab's counter can tell: it counts the leads fetched with this limit, not
 * all there might be.
 */
const LEADS_SHOWN = 8;

export function CombinationWorkbench(props: CombinationWorkbenchProps): ReactElement {
  const { preset, onForged, onShowRunning, pouch } = props;
  const { game, refresh, pushToast } = useGame();
  const { craft } = game;
  // The initialiser runs only on the first render. A later change of `preset` leaves the table as
  // it is unless the parent mounts the workbench anew, for instance with another key.
  const [table, setTable] = useState<CombinationTable>(() => loadMaterialPreset(preset));
  // Not reset after a start, so the chosen effort stays for the next blade as long as the
  // workbench is mounted.
  const [effort, setEffort] = useState<ForgeEffort>('steady');
  const [side, setSide] = useState<'verdict' | 'leads'>('verdict');

  const main = mainOf(table);
  // Main material first, then the others by number. The preview builds its list with the same
  // function from the same table, so what is forged is what was foretold.
  const inputs = combinationInputs(table);
  const preview = useGameView(
    ({ craft }) => craft.previewCombination(combinationInputs(table), mainOf(table)?.materialId),
    [table],
  );
  // The preview is a dependency too, because the check reads from it whether the mix keeps within
  // the limits.
  const obstacle = useGameView(
    ({ craft }) => findCombinationObstacle(craft, table, preview),
    [table, preview],
  );
  // Needs no dependency on the table: the leads are asked of the workshop, whatever is laid out at
  // the moment.
  const leads = useGameView(() => craft.getCombinationLeads(LEADS_SHOWN));
  const canGoAllOut = craft.isForgeTendingUnlocked();

  const lightForge = () => {
    // Repeats the condition that disables the button, so the start is also stopped if the handler
    // runs in another way. The return value of pushToast is not used; `return` only ends the
    // handler.
    if (obstacle) return pushToast(obstacle.reason);
    // A result of 0 or less means that nothing was started. The table then stays as laid, so the
    // player can adjust it, and the toast falls back to a general text when there is no error
    // message.
    if (craft.startForgingFromMaterials(inputs, [], main?.materialId, effort) <= 0) {
      return pushToast(craft.getLastError() || '配合に失敗した', 'bad');
    }
    logMoment(game, 'forge:combination');
    // `preview` belongs to the render that created this handler. Sound and toast therefore
    // describe the mix just lit, even though the table is emptied below.
    audio.se(preview?.matched ? 'se_combo_match' : 'se_combo_variation');
    pushToast(`炉に火を入れた — ${bladeLabel(preview)}を仕込んだ`, 'good');
    // Without this the same mix would stay laid out, ready for a second start.
    setTable(EMPTY_COMBINATION_PRESET);
    refresh();
    onForged();
  };

  return (
    <ForgeBench
      className="is-combining"
      pouch={pouch}
      list={<CombinationMaterials table={table} onTable={setTable} />}
      detail={
        <Panel variant="parch" className="combo-verdict-panel forge-card">
          <ChipFilter
            label="配合の見立て"
            value={side}
            onChange={setSide}
            options={[
              { id: 'verdict', label: '配合の見立て' },
              {
                id: 'leads',
                label: (
                  <>
                    <span>配合の心当たり</span>
                    {leads.length > 0 && <span className="tab__count">{leads.length}</span>}
                  </>
                ),
              },
            ]}
          />
          {side === 'verdict' ? (
            <CombinationVerdict preview={preview} hasMain={main !== undefined} />
          ) : (
            <CombinationLeads
              leads={leads}
              onTry={({ materials }) => {
                // Replaces the whole table instead of adding to it, and lays out no more than is
                // at hand. A lead with missing materials can thus arrive incomplete, and the
                // obstacle or the verdict then shows what is lacking.
                setTable(loadMaterialPreset(materials));
                setSide('verdict');
              }}
            />
          )}
        </Panel>
      }
      actions={
        <>
          <EffortChoice isShort effort={effort} onChange={setEffort} canGoAllOut={canGoAllOut} />
          <LightForgeButton disabled={obstacle !== null} onClick={lightForge} />
        </>
      }
      note={
        <>
          {inputs.length > 0 && obstacle && !obstacle.blocker && <p className="bad">{obstacle.reason}</p>}
          {obstacle?.blocker && (
            <ForgeBlockerRemedy blocker={obstacle.blocker} onShowRunning={onShowRunning} />
          )}
          {canGoAllOut && <MishapChance />}
        </>
      }
    />
  );
}

function bladeLabel(preview: CombinationPreview | null): string {
  // Without a known recipe the name of an earlier try is used. If that is missing or empty, the
  // label speaks of a nameless blade and adds the category.
  const name = preview?.recipeKnown ? preview.resultName : preview?.alreadyTried?.name;
  return name ? `「${name}」` : `名の無い一振り（${preview?.category || '？'}）`;
}

/**
 * Dropping materials without stacks is required, since CombinationMaterialRow reads the first
 * stack unchecked. The filter yields a new array, so sorting in place does not disturb the
 * manager's own list. Sorting by number keeps rows from jumping when quantities change.
 */
const readStock = ({ craft: { materialManager } }: GameSession): StockedMaterial[] =>
  materialManager
    .getAllMaterials()
    .map((material) => ({ material, stacks: materialManager.getMaterialStacks(material.MaterialID) }))
    .filter(({ stacks }) => stacks.length > 0)
    .sort((a, b) => a.material.MaterialID - b.material.MaterialID);

/**
 * Keeps no copy of the table: it computes the next one from the prop and hands it up through
 * onTable.
 */
function CombinationMaterials({
  table,
  onTable,
}: {
  table: CombinationTable;
  onTable: (table: CombinationTable) => void;
}): ReactElement {
  const { game, pushToast } = useGame();
  const { materialManager } = game.craft;
  const stock = useGameView(readStock);
  const mastersRecipe = useGameView(({ craft }) => findMastersRecipe(craft));
  const main = mainOf(table);
  const units = unitsOn(table);

  // The one way by which this list changes the table. A refused move carries the same table object
  // as before, so passing it on changes nothing and only the toast is noticed.
  const move = ({ table: next, sound, refusal }: TableMove) => {
    if (sound) audio.se(sound);
    if (refusal) pushToast(refusal);
    onTable(next);
  };
  // Puts the recipe into the form loadMaterialPreset expects. `have` counts stock of any quality,
  // which fits because the preset sets every floor to 0. The recipe's first material becomes the
  // main one, and whatever lay on the table before is replaced.
  const layOut = ({ Materials }: Recipe) => {
    const needs = Materials.map(({ MaterialID, MaterialName, Quantity }) => ({
      materialId: MaterialID,
      name: MaterialName,
      need: Quantity,
      have: materialManager.getMaterialQuantity(MaterialID),
    }));
    move({ table: loadMaterialPreset(needs), sound: 'se_combo_add' });
  };

  return (
    <Panel title="素材を選んで投入" className="combo-materials forge-list">
      <Counters table={table} mainName={main && materialManager.getMaterialName(main.materialId)} />
      <div className="combo-hints">
        {mastersRecipe ? (
          <div className={classNames(main && 'is-past')}>
            <MastersFirstBlade recipe={mastersRecipe} onLoad={() => layOut(mastersRecipe)} />
          </div>
        ) : (
          <p className={classNames('muted', main && 'is-past')}>
            まず、使いたい素材の「メイン」を選ぼう。選ぶだけでは素材は消費しない。
          </p>
        )}
        <p className={classNames('muted', !main && 'is-past')}>
          「＋」「－」で個数を変え、右の予測を比べよう。別の素材を「サブ」に加えることもできる。
        </p>
      </div>
      <div className="rows">
        {stock.map(({ material, stacks }) => {
          const id = material.MaterialID;
          const placed = findOnTable(table, id);
          // Takes the floor as an argument because the two callers differ: a step counts from the
          // present floor, a change of floor from the new one. With 2 units of quality 80 and 3 of
          // quality 40, moving 4 placed units to floor 80 counts 2, so 2 remain placed.
          const goodEnough = (floor: number) => quantityAtOrAbove(stacks, floor);
          return (
            <CombinationMaterialRow
              key={id}
              material={material}
              stacks={stacks}
              placed={placed}
              usedQuality={placed ? materialManager.peekCraftQuality(id, placed.units, placed.floor) : null}
              isTableFull={units >= MAX_COMBINATION_UNITS}
              onRole={(role) => move(toggleMaterialRole(table, id, role))}
              onStep={(delta) => move(stepMaterialQuantity(table, id, delta, goodEnough(placed?.floor ?? 0)))}
              onFloor={(floor) => move(setMaterialFloor(table, id, floor, goodEnough(floor)))}
            />
          );
        })}
        {stock.length === 0 && <EmptyHint>素材がない。冒険者に頼むか、市場で取り寄せよう。</EmptyHint>}
      </div>
    </Panel>
  );
}

function Counters({
  table,
  mainName,
}: {
  table: CombinationTable;
  /**
   * Undefined without a main material; the counter then says that none is chosen.
   */
  mainName: string | undefined;
}): ReactElement {
  // Main and sub units count together: 3 main and 2 sub units make 5. The warning colour appears
  // as soon as the limit is reached, not only beyond it.
  const units = unitsOn(table);
  return (
    <div className="combo-counters">
      <span>
        メイン <b>{mainName ?? '未選択'}</b>
      </span>
      <span>
        サブ <b className="num">{`${subsOf(table).length}/${MAX_SUB_MATERIAL_KINDS}`}</b>
      </span>
      <span>
        合計{' '}
        <b className={units >= MAX_COMBINATION_UNITS ? 'num warn' : 'num'}>
          {`${units}/${MAX_COMBINATION_UNITS}`}
        </b>
      </span>
    </div>
  );
}
