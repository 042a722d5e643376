/*
 * Lets the player choose a sword, optionally add a catalyst, see the odds and the cost, and
 * reforge it. The bench holds two pieces of state, the chosen id and the wanted graft; the target,
 * the catalysts, the valid graft and the preview are derived from them in that order on every
 * render. A successful call clears the graft and refreshes the game view, after which the same
 * chain shows the sword's new values. Choosing another sword starts again without a graft.
 */
import { type ReactElement, type ReactNode, useState } from 'react';
import { momentOf } from '../../../../app/moment.ts';
import { logAction } from '../../../../app/play-log.ts';
import { useGame, useGameView } from '../../../../app/use-game.ts';
import { audio } from '../../../../audio/bus.ts';
import type { SwordId } from '../../../../core/rules/ids.ts';
import type { Sword } from '../../../../core/workshop/swords/sword.ts';
import { translate } from '../../../../i18n/translate.ts';
import { classNames } from '../../../kit/class-names.ts';
import { EmptyHint } from '../../../kit/EmptyHint.tsx';
import { ItemSlot } from '../../../kit/ItemSlot.tsx';
import { formatGold } from '../../../kit/numbers.ts';
import { Panel } from '../../../kit/Panel.tsx';
import { PixelButton } from '../../../kit/PixelButton.tsx';
import { pressProps } from '../../../kit/press.ts';
import { RarityBadge } from '../../../kit/RarityBadge.tsx';
import { displayedRarity, normalizeRarity } from '../../../swords/rarity.ts';
import { SwordPicture } from '../../../swords/SwordPicture.tsx';
import { swordArt } from '../../../swords/sword-art.ts';
import { ForgeBench } from '../ForgeBench.tsx';
import { CatalystChoice, type Graft, NO_GRAFT } from './CatalystChoice.tsx';
import { PaidPurification } from './PaidPurification.tsx';
import { ReforgeSummary, TRANSCENDENT_QUALITY } from './ReforgeSummary.tsx';
import './ReforgeBench.css';

const NOTHING_TO_REFORGE =
  '打ち直せる剣がない。手元にある鑑定済みの魔剣が対象だ（展示中・私室の剣は外して）。 世界から戻った剣は、先に鑑定台で来歴を読むこと。';

export function ReforgeBench({ pouch }: { pouch: ReactNode }): ReactElement {
  const { game, refresh, pushToast } = useGame();
  const { craft } = game;
  const targets = useGameView(() => craft.getReforgeTargets());
  // The first target is preselected on the first render alone. If there was none at that time, the
  // id stays undefined and the player has to choose once swords turn up.
  const [chosen, choose] = useState<SwordId | undefined>(targets[0]?.SwordID);
  const [wantedGraft, setGraft] = useState<Graft>(NO_GRAFT);
  // The id may outlive its sword in the list. The target is then undefined, and the detail side
  // asks for a choice instead of showing old data.
  const target = targets.find(({ SwordID }) => SwordID === chosen);
  const catalysts = useGameView(
    ({ craft }) => (target ? craft.getReforgeCatalysts(target.SwordID) : []),
    [target],
  );
  // The wanted graft counts only while its sword is among the current catalysts. If sword 7 was
  // picked and is no longer offered, the preview, the chips and the reforge all fall back to no
  // graft, although the state still holds 7.
  const graft = catalysts.some(({ swordId }) => swordId === wantedGraft.swordId) ? wantedGraft : NO_GRAFT;
  // The preview depends on which sword is given up, not on which of its skills passes on, so
  // switching between skills leaves it as it is.
  const preview = useGameView(
    ({ craft }) => target && craft.previewReforge(target.SwordID, graft.swordId),
    [target, graft.swordId],
  );

  const reforgeSelectedSword = () => {
    if (!target) return;
    // An id of 0 means no catalyst, and then no options are passed at all. An empty skill is
    // turned into undefined rather than handed on as a name.
    const options = graft.swordId
      ? { catalystSwordId: graft.swordId, graftSkill: graft.skill || undefined }
      : undefined;
    const result = craft.reforgeSword(target.SwordID, options);
    // A refusal leaves the graft as it was, so the player can try again without choosing anew. An
    // empty message falls through to the last error, then to a general text.
    if (!result.ok) {
      pushToast(result.message || craft.getLastError() || '打ち直せなかった', 'bad');
      return;
    }
    const { mishap, quality } = result;
    // A mishap is not a refusal: the reforge has taken place with a worse outcome, so it is
    // logged, the graft is cleared and the view is refreshed just as after a success.
    const outcome = mishap ? 'mishap' : 'success';
    logAction('reforge', 1, { ...momentOf(game), outcome, value: quality });
    audio.se(mishap ? 'se_forge_cancel' : 'se_forge_hammer');
    pushToast(result.message, mishap ? 'bad' : 'good');
    if (result.becameLegend) pushToast(`「${target.SwordName}」は伝説の魔剣に至った`, 'good');
    // This looks at the quality reached, not at whether the threshold was crossed just now. A
    // sword already above it brings the message again with the next reforge that ends there.
    if (quality >= game.getCovetedQualityThreshold()) {
      pushToast(`品質${quality} — 覇剣の域。これを帯びた勢力は、世界の均衡を崩す`, 'good');
    }
    setGraft(NO_GRAFT);
    refresh();
  };

  // This return has to stay below the hooks, because React needs them called in the same order on
  // every render, even when the list is empty.
  if (targets.length === 0) {
    return <ForgeBench pouch={pouch} detail={<EmptyHint>{NOTHING_TO_REFORGE}</EmptyHint>} />;
  }
  return (
    <ForgeBench
      pouch={pouch}
      list={
        <Panel title="打ち直す魔剣" className="reforge-targets forge-list">
          <div data-detailed className="rows">
            {targets.map((sword) => (
              <ReforgeTarget
                key={sword.SwordID}
                sword={sword}
                isSelected={sword === target}
                onClick={() => {
                  audio.se('se_ui_click');
                  choose(sword.SwordID);
                  // Catalysts are looked up for one target, so a graft picked for the previous
                  // sword is not carried over to this one.
                  setGraft(NO_GRAFT);
                }}
              />
            ))}
          </div>
        </Panel>
      }
      detail={
        target && preview ? (
          <>
            <ReforgeSummary sword={target} preview={preview} />
            <CatalystChoice catalysts={catalysts} graft={graft} onGraft={setGraft} />
            <PaidPurification swordId={target.SwordID} />
          </>
        ) : (
          <EmptyHint>打ち直す剣を選んでください</EmptyHint>
        )
      }
      actions={
        target &&
        preview && (
          <PixelButton once size="lg" disabled={!preview.ok} onClick={reforgeSelectedSword}>
            {translate('打ち直す（{cost}）', { cost: formatGold(preview.cost) })}
          </PixelButton>
        )
      }
      note={preview && !preview.ok && <p className="bad forge-reason">{preview.reason}</p>}
    />
  );
}

function ReforgeTarget({
  sword,
  isSelected,
  onClick,
}: {
  sword: Sword;
  isSelected: boolean;
  onClick: () => void;
}): ReactElement {
  // A sword without a reforge count is taken as 0, which also leaves the count out of the line.
  const { SwordName, Rarity, Quality, ReforgeCount = 0 } = sword;
  return (
    <div
      className={classNames('row is-clickable', isSelected && 'is-selected')}
      {...pressProps(onClick, isSelected)}
    >
      <ItemSlot rarity={displayedRarity(sword)} glyph={<SwordPicture art={swordArt(sword)} />} />
      <div className="row__main">
        <span className="row__name">{SwordName}</span>
        <span className="sword-row__line sword-row__line--wraps muted">
          <RarityBadge size="sm" pips={false} rarity={normalizeRarity(Rarity)} />
          <span>
            {translate('品質 {q}', { q: Quality })}
            {Quality > TRANSCENDENT_QUALITY && '（極域）'}
            {ReforgeCount > 0 && translate('・打ち直し {n} 度', { n: ReforgeCount })}
          </span>
        </span>
      </div>
    </div>
  );
}
