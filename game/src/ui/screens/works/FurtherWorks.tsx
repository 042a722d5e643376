/*
 * Draws the two works beyond the ordinary facilities: the trade network and the master forge. Both
 * take an info object from the craft, show the present benefit as status and the coming one as the
 * next step, and swap the investment button for a closing tag once no step is left. Investing runs
 * straight on the craft, and its result goes to the function from useWorks.
 */
import type { ReactElement } from 'react';
import { useGame } from '../../../app/use-game.ts';
import type { MasterForgeInfo } from '../../../core/workshop/facilities/master-forge.ts';
import { WORKSHOP_ICONS } from '../../assets/index.ts';
import { rarityKanji } from '../../kit/rarity.ts';
import { FacilityCard, FacilityGauge, NextStep } from './FacilityCard.tsx';
import { Investment } from './Investment.tsx';
import { useWorks } from './use-works.ts';

export function TradeNetworkCard(): ReactElement {
  const { craft } = useGame().game;
  const finish = useWorks();
  const { unlockedMaxRarity, importMarkup, next } = craft.getMarketInvestmentInfo();
  // Empty until a first grade is unlocked. Badge and status both branch on it, so they cannot
  // disagree on whether anything has been invested.
  const grade = unlockedMaxRarity && rarityKanji(unlockedMaxRarity);
  return (
    <FacilityCard
      icon={WORKSHOP_ICONS.market}
      title="交易網への出資"
      badge={<span className="tag">{grade ? `${grade} 等級まで` : '未出資'}</span>}
      status={
        grade
          ? `いまは ${grade} 等級まで市場開放（輸入 ×${importMarkup}）`
          : 'クエストでしか採れなかった素材を市場で取り寄せられるようになる（希少ゆえ割高。伝説素材は遠征でのみ）。'
      }
      next={next && <NextStep actionLabel={next.actionLabel} effect={next.effect} />}
    >
      {next ? (
        <Investment
          costGold={next.costGold}
          onInvest={() => finish(craft.investInMarket(), 'se_forge_upgrade')}
        >
          出資する
        </Investment>
      ) : (
        <span className="tag tag--good">交易網 完成</span>
      )}
    </FacilityCard>
  );
}

/**
 * At level 0 there is no benefit to report, so the text tells what the work promises instead.
 */
function masterForgeStatus({ level, qualityBonus, uniqueChanceBonus }: MasterForgeInfo): string {
  return level > 0
    ? `いまの恩恵：品質 +${qualityBonus}・魂宿り +${uniqueChanceBonus}%`
    : '品質の頭打ち（100）を超えて“極”へ押し上げ、魂の宿りを厚くする。';
}

/** Opens once the forge itself cannot grow any more. */
export function MasterForgeCard({ isOpen }: { isOpen: boolean }): ReactElement {
  // The hooks run before the early return for the closed card, as React needs the same hooks in
  // the same order when isOpen changes.
  const { craft } = useGame().game;
  const finish = useWorks();
  const info = craft.getMasterForgeInfo();
  // A null nextCost marks the last level. It is compared with null rather than tested for truth,
  // so a step costing 0 would still be offered.
  const { level, maxLevel, nextCost, nextQualityBonus, nextUniqueChanceBonus } = info;
  // The closed card wears the broken look and has no button, so nothing can be invested from here
  // before it opens.
  if (!isOpen) {
    return (
      <FacilityCard
        broken
        icon={WORKSHOP_ICONS.masterForge}
        title="神代の鍛冶場 — 極域への到達"
        badge={<span className="tag">未開放</span>}
        status="工房普請の果て。炉・鍛冶場を極めた先に開かれる（まず炉を極致まで普請する）。"
      >
        <span className="tag">炉を極めると開く</span>
      </FacilityCard>
    );
  }
  // The gauge stays when the last step is done; only the announcement goes. Level 2 of 5 fills it
  // to 40 percent, and a maximum of 0 gives an empty bar instead of a division by zero. The
  // announcement is written out here with the same mark and colon as NextStep, which the panel's
  // test looks for.
  return (
    <FacilityCard
      icon={WORKSHOP_ICONS.masterForge}
      title="神代の鍛冶場 — 極域への到達"
      badge={<span className="tag tag--magic">{`神代 ${level} / ${maxLevel} 段`}</span>}
      status={masterForgeStatus(info)}
      next={
        <>
          <FacilityGauge pct={maxLevel > 0 ? Math.round((level / maxLevel) * 100) : 0} color="#a071d0" />
          {nextCost !== null && (
            <>
              {'▸ 次の段'}
              {'：'}
              {`品質 +${nextQualityBonus}・魂宿り +${nextUniqueChanceBonus}%`}
            </>
          )}
        </>
      }
    >
      {nextCost === null ? (
        <span className="tag tag--good">神域に至る</span>
      ) : (
        <Investment
          costGold={nextCost}
          onInvest={() => finish(craft.investMasterForge(), 'se_forge_upgrade')}
        >
          神代を高める
        </Investment>
      )}
    </FacilityCard>
  );
}
