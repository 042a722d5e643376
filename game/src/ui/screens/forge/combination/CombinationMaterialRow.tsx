/*
 * Draws one row of the material list: what is in store, how much of it lies on the table, and the
 * buttons that change this. The row keeps no state of its own. A press goes out through onRole,
 * onStep or onFloor, and the outcome comes back as a new `placed` entry. Stock figures are worked
 * out from `stacks` on each render, which relies on the stacks being sorted from best to poorest.
 */
import type { ReactElement } from 'react';
import type { MaterialRecord } from '../../../../core/rules/database/records.ts';
import { translate } from '../../../../i18n/translate.ts';
import { classNames } from '../../../kit/class-names.ts';
import { ItemSlot } from '../../../kit/ItemSlot.tsx';
import { materialIcon } from '../../../kit/material-icon.tsx';
import { PixelButton } from '../../../kit/PixelButton.tsx';
import { normalizeRarity } from '../../../swords/rarity.ts';
import { quantityAtOrAbove } from '../material-quantity.ts';
import type { MaterialRole, TableMaterial } from './combination-table.ts';

export interface StockedMaterial {
  material: MaterialRecord;
  /** Best quality first. */
  stacks: readonly { Quality: number; Quantity: number }[];
}

export interface CombinationMaterialRowProps extends StockedMaterial {
  /**
   * Undefined while the material is not on the table; the stepper is then disabled and the quality
   * chips are hidden.
   */
  placed: TableMaterial | undefined;
  /** The mean quality of the units that would be used. */
  usedQuality: number | null;
  /**
   * Concerns the units of all materials together, so the plus button can be disabled while this
   * material still has stock left.
   */
  isTableFull: boolean;
  /**
   * Also called for the role the material already has; the parent then takes it off the table.
   */
  onRole: (role: MaterialRole) => void;
  onStep: (delta: number) => void;
  /**
   * Receives the quality of one of the stacks, never a number in between.
   */
  onFloor: (floor: number) => void;
}

const ROLES = [
  { role: 'main', word: 'メイン', note: 'メイン素材（見た目・属性を方向づける）' },
  { role: 'sub', word: 'サブ', note: 'サブ素材（性能・価値に寄与）' },
] as const;

/**
 * A floor of 0 means no limit, so the chip of the poorest quality then shows as pressed. The chips
 * run from poorest to best; toReversed makes a copy, which leaves the caller's stacks in their
 * order. Quality serves as the React key, so two stacks must not share one.
 */
export function CombinationMaterialRow({
  material,
  stacks,
  placed,
  usedQuality,
  isTableFull,
  onRole,
  onStep,
  onFloor,
}: CombinationMaterialRowProps): ReactElement {
  const { MaterialID: id, MaterialName: name, Rarity } = material;
  // Needs at least one stack, or reading Quality throws; the caller therefore leaves out materials
  // without stock. Stacks of quality 80, 60 and 40 give best 80 and poorest 40.
  const best = stacks[0]!.Quality;
  const poorest = stacks.at(-1)!.Quality;
  // Caps the plus button by what the chosen floor admits. With 2 units of quality 80 and 3 of
  // quality 40, a floor of 80 leaves 2 available and a floor of 0 leaves 5.
  const available = quantityAtOrAbove(stacks, placed?.floor ?? 0);
  const isMain = placed?.role === 'main';
  return (
    <div className={classNames('row combo-material', placed && 'is-selected')}>
      <ItemSlot size="sm" rarity={normalizeRarity(Rarity)} glyph={materialIcon(id, name)} />
      <div className="row__main">
        <span className="row__name">
          {name}
          {isMain && <em title="外観を方向づけるメイン素材">★</em>}
        </span>
        <span className="sword-row__line muted">
          <span>{translate('所持 {n}', { n: quantityAtOrAbove(stacks, 0) })}</span>
          <span>
            {poorest === best
              ? translate('品質{q}', { q: best })
              : translate('品質{low}〜{high}', { low: poorest, high: best })}
          </span>
          {stacks.length > 1 && <span>{translate('倉庫{n}枠', { n: stacks.length })}</span>}
          {placed && usedQuality !== null && (
            <span className="info">{translate('使う品質 {q}', { q: usedQuality })}</span>
          )}
        </span>
      </div>
      <div className="combo-material__acts">
        {ROLES.map(({ role, word, note }) => (
          <button
            key={role}
            type="button"
            className="chip"
            title={note}
            aria-label={role === 'main' ? `${name}をメインに選ぶ` : `${name}をサブに選ぶ`}
            aria-pressed={placed?.role === role}
            onClick={() => onRole(role)}
          >
            {word}
          </button>
        ))}
        <span className="stepper" data-quick>
          <PixelButton
            variant="wood"
            size="sm"
            aria-label={`${name}を1個減らす`}
            disabled={!placed}
            onClick={() => onStep(-1)}
          >
            －
          </PixelButton>
          <output>{placed?.units ?? 0}</output>
          <PixelButton
            variant="wood"
            size="sm"
            aria-label={`${name}を1個増やす`}
            disabled={!placed || isTableFull || placed.units >= available}
            onClick={() => onStep(1)}
          >
            ＋
          </PixelButton>
        </span>
      </div>
      {placed && stacks.length > 1 && (
        <div className="combo-material__floors">
          <span className="muted">使う品質</span>
          {stacks.toReversed().map(({ Quality }) => (
            <button
              key={Quality}
              type="button"
              className="chip"
              title="この品質以上の在庫から使う（上質を温存するなら下の帯を選ぶ）"
              aria-pressed={Quality === (placed.floor || poorest)}
              onClick={() => onFloor(Quality)}
            >
              {`${Quality}以上・${quantityAtOrAbove(stacks, Quality)}個`}
            </button>
          ))}
        </div>
      )}
    </div>
  );
}
