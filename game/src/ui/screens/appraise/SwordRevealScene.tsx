import { type ReactElement, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { prefersReducedMotion } from '../../../app/preferences/story-preferences.ts';
import { useGame } from '../../../app/use-game.ts';
import { backgroundMusic } from '../../../audio/background-music.ts';
import { audio } from '../../../audio/bus.ts';
import type { SwordId } from '../../../core/rules/ids.ts';
import type { CraftingFacade } from '../../../core/workshop/crafting-facade.ts';
import type { AppraisalResult, Sword } from '../../../core/workshop/swords/sword.ts';
import { SPRITES } from '../../assets/index.ts';
import { classNames } from '../../kit/class-names.ts';
import { useEscapeClose } from '../../kit/escape-stack.ts';
import { Layer } from '../../kit/Layer.tsx';
import { Panel } from '../../kit/Panel.tsx';
import { PixelButton } from '../../kit/PixelButton.tsx';
import { RarityBadge } from '../../kit/RarityBadge.tsx';
import { PixelLoop } from '../../sprites/PixelLoop.tsx';
import { STAGE, stageCoverScale } from '../../stage/stage.ts';
import { AppraisedStats } from '../../swords/AppraisedStats.tsx';
import { displayedRarity } from '../../swords/rarity.ts';
import { useTimedList } from '../parts/timeline.ts';
import { RevealBlade } from './RevealBlade.tsx';
import { getRevealFlags, type RevealFlags } from './reveal-flags.ts';
import { originLine, revealNarration } from './reveal-texts.ts';
import { appraisalBladeScale } from './reveal-tiers.ts';
import {
  appraisalEnding,
  BIRTH,
  BIRTH_MS,
  birthEnding,
  CHARGE,
  CHARGE_MS,
  endOf,
  later,
  type RevealEvent,
  type RevealStage,
  revealSteps,
} from './reveal-timeline.ts';
import { SwordProvenance } from './SwordProvenance.tsx';
import './SwordRevealScene.css';

export interface SwordRevealSceneProps {
  swordId: SwordId;
  onClose: () => void;
  /** Shows a sword that has just left the forge, without being asked. */
  autoReveal?: boolean;
}

export function SwordRevealScene({
  swordId,
  onClose,
  autoReveal,
}: SwordRevealSceneProps): ReactElement | null {
  const sword = useGame().game.craft.craftingSystem.getSword(swordId);
  useEscapeClose(onClose, !sword);
  return sword && <Reveal sword={sword} autoReveal={autoReveal} onClose={onClose} />;
}

const readFlags = (craft: CraftingFacade, { SwordID, RecipeID }: Sword, result: AppraisalResult) =>
  getRevealFlags(result, {
    recipeSword: RecipeID > 0,
    certainSkill: craft.isSkillCertainFor(SwordID),
    newRecipe: craft.wasRecipeDiscoveredBy(SwordID),
  });

function Reveal({
  sword,
  onClose,
  autoReveal,
}: Pick<SwordRevealSceneProps, 'onClose' | 'autoReveal'> & { sword: Sword }): ReactElement {
  const { game, refresh, pushToast } = useGame();
  const { craft } = game;
  const [isBirth] = useState(autoReveal === true && sword.Appraised);
  const [stage, setStage] = useState<RevealStage>(sword.Appraised && !isBirth ? 'full' : 'hidden');
  const [flags, setFlags] = useState<RevealFlags | null>(() =>
    sword.AppraisalResult ? readFlags(craft, sword, sword.AppraisalResult) : null,
  );
  const [isBusy, setBusy] = useState(false);

  const play = useTimedList<RevealEvent>((event) => {
    if ('stage' in event) setStage(event.stage);
    else if ('sound' in event) audio.se(event.sound, { volume: event.volume });
    else if ('swell' in event) audio.musicLayer(event.swell, { volume: event.volume });
    else if ('stinger' in event) audio.stinger(event.stinger, event.options);
    else if ('duckTo' in event) audio.duckBgm(event.duckTo);
    else if ('restoreOverMs' in event) audio.restoreBgm(event.restoreOverMs);
    else if ('toast' in event) pushToast(event.toast, event.tone);
    else event.call();
  });

  /** The steps to the whole blade, and then what there is to tell. */
  const reveal = (shown: RevealFlags, ending: readonly RevealEvent[], startMs = 0) => {
    const steps = revealSteps(shown, prefersReducedMotion());
    const finish = () => {
      setBusy(false);
      refresh();
    };
    play(later(steps, startMs));
    play(later([...ending, { at: 0, call: finish }], startMs + endOf(steps)));
  };

  const appraise = () => {
    const eyeBefore = craft.getAppraisalEyeLevel();
    const result = craft.appraiseSword(sword.SwordID);
    if (!result) {
      pushToast(craft.getLastError() || '鑑定に失敗した', 'bad');
      audio.restoreBgm(350);
      setBusy(false);
      return;
    }
    const eye = craft.getAppraisalEyeLevel();
    const found = readFlags(craft, sword, result);
    setFlags(found);
    reveal(found, appraisalEnding(result.UniqueSkill, eye > eyeBefore ? eye : null));
  };
  const startAppraisal = () => {
    if (isBusy) return;
    setBusy(true);
    play([...CHARGE, { at: CHARGE_MS, call: appraise }]);
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: a blade is born once
  useEffect(() => {
    if (!isBirth || !flags) return;
    setBusy(true);
    play(BIRTH);
    reveal(flags, birthEnding(sword.SwordName, sword.AppraisalResult?.UniqueSkill ?? '', flags), BIRTH_MS);
  }, []);
  useEffect(() => {
    if (!isBirth) backgroundMusic.choose('reveal', 'bgm_appraisal_bed');
    return () => {
      backgroundMusic.leave('reveal');
      audio.restoreBgm(250);
    };
  }, [isBirth]);

  const isWhole = stage === 'full';
  const { backdropScale, bladeScale, stats } = useSceneScales(isWhole);
  const isMissing = flags?.nearMissLegend === true && (stage === 'rarity' || stage === 'crest');

  return (
    <Layer
      marker="appraisal-world"
      aria-label={sword.SwordName}
      className="on-arcane"
      onClose={isBusy ? null : onClose}
      onPressBeside={onClose}
    >
      <PixelLoop
        animation={SPRITES.bg.void}
        className="appraisal-world__void"
        style={{ width: STAGE.width * backdropScale, height: STAGE.height * backdropScale }}
      />
      <div
        className={classNames('appraisal-world__stage', isWhole && 'is-whole')}
        style={{ ['--blade' as string]: bladeScale }}
      >
        <h2 className="appraisal-world__heading">
          {isBirth ? (flags?.newRecipe ? '製法を、掘り当てた' : '鉄の産声') : '来歴を読む'}
        </h2>
        {!isWhole && (
          <p className="appraisal-world__line" aria-live="polite">
            {isBusy && revealNarration(stage, flags)}
            {!isBusy && (isBirth ? '鉄が、産声をあげる…' : 'この剣が辿った道を読む…')}
          </p>
        )}
        <RevealBlade sword={sword} stage={stage} nearMiss={isMissing} />
        {isWhole && flags ? (
          <>
            <RevealedName sword={sword} />
            <RevealLines sword={sword} flags={flags} isBirth={isBirth} />
            <Panel variant="arcane" glow="arcane" className="appraisal-world__facts">
              <div ref={stats} className="appraisal-world__stats scroll">
                <AppraisedStats sword={sword} />
                {!isBirth && <SwordProvenance game={game} swordId={sword.SwordID} />}
              </div>
            </Panel>
            <div className="appraisal-world__actions">
              <PixelButton first variant="magic" size="lg" onClick={onClose}>
                {isBirth ? '受け取る' : '店頭へ戻る'}
              </PixelButton>
            </div>
          </>
        ) : (
          <>
            <p className="appraisal-world__name">{sword.SwordName}</p>
            <div className="appraisal-world__actions">
              {!isBirth && !isBusy && (
                <PixelButton first variant="magic" size="lg" onClick={startAppraisal}>
                  鑑定する
                </PixelButton>
              )}
            </div>
          </>
        )}
      </div>
    </Layer>
  );
}

function RevealedName({ sword }: { sword: Sword }): ReactElement {
  return (
    <p className="appraisal-world__name">
      {sword.Title && <span className="appraisal-world__title">《{sword.Title}》</span>}
      <span>{sword.SwordName}</span>
      <RarityBadge rarity={displayedRarity(sword)} />
    </p>
  );
}

function RevealLines({
  sword,
  flags,
  isBirth,
}: {
  sword: Sword;
  flags: RevealFlags;
  isBirth: boolean;
}): ReactElement {
  const skill = sword.AppraisalResult?.UniqueSkill;
  return (
    <div className="appraisal-world__lines">
      {flags.nearMissLegend && <p className="warn">——伝説の輝きが、惜しくも逸れた。</p>}
      {flags.nearMissSkill && <p className="muted">魂は、あと一歩で宿らなかった。</p>}
      {isBirth && (
        <p>
          {originLine(flags)}
          {flags.certainSkill && skill && `《${skill}》は、この銘に宿ると決まっていた魂だ。`}
        </p>
      )}
    </div>
  );
}

const readScales = () => ({
  backdropScale: stageCoverScale(window.innerWidth, window.innerHeight),
  bladeScale: appraisalBladeScale(window.innerHeight),
});

/** Once the blade is whole it gives way, step by step, until all that is told about it has room. */
function useSceneScales(isWhole: boolean) {
  const [scales, setScales] = useState(readScales);
  const stats = useRef<HTMLDivElement>(null);
  useEffect(() => {
    const measure = () => setScales(readScales());
    window.addEventListener('resize', measure);
    return () => window.removeEventListener('resize', measure);
  }, []);
  useLayoutEffect(() => {
    const text = stats.current;
    if (!isWhole || !text || scales.bladeScale <= 1) return;
    if (text.scrollHeight > text.clientHeight + 2) {
      setScales({ ...scales, bladeScale: scales.bladeScale - 1 });
    }
  }, [isWhole, scales]);
  return { ...scales, stats };
}
