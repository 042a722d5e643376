/*
 * Shows what an old save has to offer and lets the player choose what to carry over. The selection
 * belongs to the parent: each control builds a changed copy and passes it up through `onChange`,
 * then the new props redraw the form. The candidates computed from the source give the gold limit,
 * the facilities, the skills and the swords. Choices that can affect one another go through the
 * helpers of `carryover-choice`. Only the text in the gold field is kept here.
 */
import { type ReactElement, type ReactNode, useState } from 'react';
import {
  type CarryoverFacility,
  type CarryoverSelection,
  EMPTY_CARRYOVER_SELECTION,
  getCarryoverCandidates,
  getFullCarryoverSelection,
} from '../../../app/journeys/carryover-candidates.ts';
import type { SaveSlot } from '../../../app/saves/keys.ts';
import type { SaveData } from '../../../core/session/saving/save-data.ts';
import { translate } from '../../../i18n/translate.ts';
import { ChoiceList } from '../../kit/ChoiceList.tsx';
import { formatNumber } from '../../kit/numbers.ts';
import { PixelButton } from '../../kit/PixelButton.tsx';
import { chooseFacilities, chooseMasterForge, isValidGold, toggleSkill } from './carryover-choice.ts';

interface CheckProps {
  isOn: boolean;
  disabled?: boolean;
  /**
   * Told without a value: the caller knows the present state and works out the next one.
   */
  onToggle: () => void;
  children: ReactNode;
}

function Check({ isOn, disabled, onToggle, children }: CheckProps): ReactElement {
  return (
    <label className="check">
      <input type="checkbox" checked={isOn} disabled={disabled} onChange={onToggle} />
      <span>{children}</span>
    </label>
  );
}

export interface CarryoverItemsProps {
  slot: SaveSlot;
  source: SaveData;
  selection: CarryoverSelection;
  onChange: (selection: CarryoverSelection) => void;
}

/**
 * These entries of the selection are plain booleans, so a single handler can flip whichever key it
 * is given.
 */
type SwitchedItem = 'forging' | 'appraisal' | 'masteryPoints' | 'recipes' | 'knowledge' | 'materials';

export function CarryoverItems({ slot, source, selection, onChange }: CarryoverItemsProps): ReactElement {
  const { craft, skillTree } = source;
  // A save without this value counts as level 0, which disables the checkbox for it.
  const masterForgeLevel = craft.masterForgeLevel ?? 0;
  // The text is kept apart from the number in the selection, because a field may be empty or half
  // typed. It starts with the chosen amount, or with the highest one possible when gold is not
  // carried.
  const [typedGold, typeGold] = useState(`${selection.gold ?? getCarryoverCandidates(source).gold}`);
  const chooseAll = () => {
    const all = getFullCarryoverSelection(source);
    // The field shows this text and not the selection, so without this line it would keep the old
    // amount after everything is chosen.
    typeGold(`${all.gold}`);
    onChange(all);
  };
  // Each key is both the React key and the field of the selection that the checkbox switches.
  const options: readonly [SwitchedItem, string][] = [
    ['forging', translate('鍛冶技能 Lv.{level}', { level: craft.playerCraftingSkill })],
    ['appraisal', translate('鑑定眼 Lv.{level}', { level: craft.appraisalEyeLevel })],
    ['masteryPoints', translate('未使用の熟練点 {points}', { points: skillTree?.points ?? 0 })],
    ['recipes', '習得した製法・配合'],
    ['knowledge', '素材の知識'],
    ['materials', translate('倉庫の素材 {stacks}枠', { stacks: craft.materialManager.inventory.length })],
  ];
  return (
    <div className="carry-over__items">
      <p>名声・悪名・信頼・勢力評価・人物・物語・依頼は新しい世界でやり直します。</p>
      <div className="carry-over__source">
        <b>{translate('引継ぎ元：スロット{n}', { n: slot })}</b>
        <PixelButton first size="sm" variant="wood" onClick={chooseAll}>
          すべて選ぶ
        </PixelButton>
        <PixelButton size="sm" variant="wood" onClick={() => onChange({ ...EMPTY_CARRYOVER_SELECTION })}>
          すべて外す
        </PixelButton>
      </div>
      <GoldChoice
        source={source}
        selection={selection}
        typed={typedGold}
        onType={typeGold}
        onChange={onChange}
      />
      <div className="carry-over__options">
        {options.map(([key, label]) => (
          <Check
            key={key}
            isOn={selection[key]}
            onToggle={() => onChange({ ...selection, [key]: !selection[key] })}
          >
            {label}
          </Check>
        ))}
        <Check
          isOn={selection.masterForge}
          disabled={masterForgeLevel === 0}
          onToggle={() => onChange(chooseMasterForge(selection, !selection.masterForge))}
        >
          {translate('神代の鍛冶場 {level}段', { level: masterForgeLevel })}
        </Check>
      </div>
      <p className="muted">
        所持金は初期資金への上乗せではなく置換です。上限から借金・未払い維持費を差し引きます。選ばない項目は通常の初期状態になります。
      </p>
      <Facilities source={source} selection={selection} onChange={onChange} />
      <Skills source={source} selection={selection} onChange={onChange} />
      <Swords source={source} selection={selection} onChange={onChange} />
      <details>
        <summary>引継ぎの扱い</summary>
        <p>
          素材の伝手・交易網、進行中の鍛造や発注、他人への貸付や未収金は引き継ぎません。倉庫の容量を超える場合も素材は残り、整理するまで新しい枠を使えません。
        </p>
      </details>
    </div>
  );
}

/**
 * The slot number is needed for the heading alone, so the parts below go without it.
 */
type ChoiceProps = Omit<CarryoverItemsProps, 'slot'>;

interface GoldChoiceProps extends ChoiceProps {
  /** What stands in the field, also while it is no amount yet. */
  typed: string;
  /**
   * Gets the text just as typed, even when it is no valid amount.
   */
  onType: (text: string) => void;
}

function GoldChoice({ source, selection, typed, onType, onChange }: GoldChoiceProps): ReactElement {
  const limit = getCarryoverCandidates(source).gold;
  // `Number('')` would be 0, and an emptied field would pass for a chosen amount of nothing. So ''
  // gives NaN, while '0' gives 0 and '500' gives 500.
  const amountOf = (text: string) => (text.trim() === '' ? Number.NaN : Number(text));
  // Null means that gold is not carried, which differs from carrying 0. Unticking sets null but
  // leaves the text, so ticking again brings the typed amount back.
  const isCarried = selection.gold !== null;
  return (
    <>
      <div className="carry-over__gold">
        <Check
          isOn={isCarried}
          onToggle={() => onChange({ ...selection, gold: isCarried ? null : amountOf(typed) })}
        >
          所持金
        </Check>
        <input
          type="number"
          className="px-input"
          aria-label="引き継ぐ金額"
          min={0}
          max={limit}
          step={1}
          disabled={!isCarried}
          value={typed}
          onChange={({ target }) => {
            // Text and amount are passed on separately. If the field were filled from the amount,
            // clearing it would show NaN.
            onType(target.value);
            onChange({ ...selection, gold: amountOf(target.value) });
          }}
        />
        <span className="muted">{translate('上限 {gold}G', { gold: formatNumber(limit) })}</span>
      </div>
      {!isValidGold(selection, source) && (
        <p role="alert" className="bad">
          金額は0から上限までの整数で指定してください。
        </p>
      )}
    </>
  );
}

function Facilities({ source, selection, onChange }: ChoiceProps): ReactElement {
  const { facilities } = getCarryoverCandidates(source);
  // Sets a facility to a level, or takes it out when the level is null.
  const set = ({ id }: CarryoverFacility, level: number | null) => {
    // The old entry is removed before the new one is added, so a facility stands in the list once.
    // From [a, 2], [b, 1], setting a to 3 gives [b, 1], [a, 3].
    const others = selection.facilities.filter(([other]) => other !== id);
    // The list goes through `chooseFacilities` instead of straight into the selection, because
    // facilities and the master forge are tied together, as the hint below tells the player.
    onChange(chooseFacilities(selection, level === null ? others : [...others, [id, level]]));
  };
  return (
    <details>
      <summary>{translate('施設（{n}件選択）', { n: selection.facilities.length })}</summary>
      <p className="muted">神代の鍛冶場を選ぶと、最大レベルの炉も引き継ぎます。</p>
      {facilities.map((facility) => {
        // Undefined when the facility is not chosen. It is compared with undefined below, so a
        // level of 0 would still count as chosen.
        const chosen = selection.facilities.find(([id]) => id === facility.id)?.[1];
        // Both ends are included: start 1 and level 3 give a length of 3 and the levels 1, 2, 3.
        // Ticking the facility takes the highest; while it is unticked, the disabled list shows
        // the lowest.
        const levels = Array.from(
          { length: facility.level - facility.start + 1 },
          (_, index) => facility.start + index,
        );
        return (
          <div key={facility.id} className="carry-over__facility">
            <Check
              isOn={chosen !== undefined}
              onToggle={() => set(facility, chosen === undefined ? facility.level : null)}
            >
              {facility.name}
            </Check>
            <ChoiceList
              label={translate('引き継ぐ施設レベル：{name}', { name: facility.name })}
              options={levels.map((level) => ({ id: level, label: `Lv.${level}` }))}
              value={chosen ?? facility.start}
              disabled={chosen === undefined}
              onChange={(level) => set(facility, level)}
            />
          </div>
        );
      })}
    </details>
  );
}

function Skills({ source, selection, onChange }: ChoiceProps): ReactElement {
  // `toggleSkill` is given this whole list besides the chosen ids, since one tick may have to add
  // what a skill requires or drop what builds on it.
  const { skills } = getCarryoverCandidates(source);
  return (
    <details>
      <summary>{translate('習得スキル（{n}件選択）', { n: selection.skills.length })}</summary>
      <p className="muted">上位の手を選ぶと前提の手も選びます。前提を外すと、その先の手も外れます。</p>
      <div className="carry-over__options">
        {skills.map(({ id, name, carriedRank }) => (
          <Check
            key={id}
            isOn={selection.skills.includes(id)}
            onToggle={() => onChange({ ...selection, skills: toggleSkill(selection.skills, skills, id) })}
          >
            {carriedRank > 0 ? translate('{name}（{rank}段）', { name, rank: carriedRank }) : name}
          </Check>
        ))}
      </div>
      {skills.length === 0 && <p>習得済みのスキルはありません。</p>}
    </details>
  );
}

function Swords({ source, selection, onChange }: ChoiceProps): ReactElement {
  const { swords } = getCarryoverCandidates(source);
  const toggle = (id: number) => {
    // Filtering also answers whether the sword was chosen. With [3, 7], toggling 7 leaves [3],
    // which is shorter, so it stays out; toggling 9 leaves the length at 2, so 9 is appended and
    // the result is [3, 7, 9].
    const others = selection.swords.filter((other) => other !== id);
    onChange({
      ...selection,
      swords: others.length < selection.swords.length ? others : [...others, id],
    });
  };
  return (
    <details>
      <summary>{translate('所持魔剣（{n}本選択）', { n: selection.swords.length })}</summary>
      <p className="muted">
        在庫・展示・コレクションの剣を選べます。売却・貸与・消費済みの剣は対象外です。展示位置は解除し、剣の品質・スキル・来歴は残します。
      </p>
      {swords.map(({ SwordID, SwordName, Quality }) => (
        <Check key={SwordID} isOn={selection.swords.includes(SwordID)} onToggle={() => toggle(SwordID)}>
          <span>{SwordName}</span> <span className="muted num">{`#${SwordID} · `}</span>
          <span className="muted">品質</span> <span className="muted num">{Quality}</span>
        </Check>
      ))}
      {swords.length === 0 && <p>引き継げる魔剣はありません。</p>}
    </details>
  );
}
