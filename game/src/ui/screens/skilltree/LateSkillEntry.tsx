import type { ReactElement } from 'react';
import { useGame } from '../../../app/use-game.ts';
import { audio } from '../../../audio/bus.ts';
import type { LateSkill } from '../../../core/workshop/mastery/mastery-nodes.ts';
import { RawText } from '../../../i18n/raw-text.ts';
import { translate } from '../../../i18n/translate.ts';
import { Explained } from '../../kit/Explained.tsx';
import { PixelButton } from '../../kit/PixelButton.tsx';
import { viewLateSkill } from './skill-states.ts';
import { LATE_SKILL_NOTES } from './skill-texts.ts';

/** A skill that is trained rank by rank. */
export function LateSkillEntry({ skill }: { skill: LateSkill }): ReactElement {
  const { game, pushToast, refresh } = useGame();
  const tree = game.getSkillTree();
  const { id, name, description } = skill;
  const { state, isShort, missing, rank, cost } = viewLateSkill(tree, skill);
  const max = tree.getLateMaxRank();
  const note = LATE_SKILL_NOTES[id];

  const train = () => {
    if (!game.trainLateSkill(id)) return;
    audio.se('se_skill_unlock');
    pushToast(translate('《{name}》を{rank}段に高めた', { name, rank: tree.getLateRank(id) }), 'magic');
    refresh();
  };
  return (
    <li
      className="skill"
      data-state={state}
      data-late-skill={id}
      title={isShort ? '熟練点が足りない' : undefined}
    >
      <header className="skill__head">
        <b>{note ? <Explained explanation={description}>{name}</Explained> : name}</b>
        <span
          role="img"
          aria-label={translate('現在 {rank} / {max}段', { rank, max })}
          className="skill__cost num"
        >{`${rank} / ${max}`}</span>
      </header>
      <p>{note ?? description}</p>
      {missing && (
        <p className="soft">
          <RawText text={translate('前提の技能：{name}', { name: missing })} />
        </p>
      )}
      <PixelButton variant="gold" size="sm" quiet once disabled={state !== 'can'} onClick={train}>
        <RawText text={cost === null ? translate('会得上限') : translate('次の段へ（{cost}点）', { cost })} />
      </PixelButton>
    </li>
  );
}
