/*
 * Lets the player pick a sword to give up in a reforge and, if it holds several skills, which one
 * passes on. It keeps no state: the choice comes in as a graft and every click reports a whole new
 * one through the callback, so the owner decides what is shown next. With no catalyst to offer, a
 * hint takes the place of the panel.
 */
import type { ReactElement } from 'react';
import { audio } from '../../../../audio/bus.ts';
import type { SwordId } from '../../../../core/rules/ids.ts';
import type { ReforgeCatalyst } from '../../../../core/workshop/forging/reforging.ts';
import { Panel } from '../../../kit/Panel.tsx';

/** Which sword is given up, and which of its skills passes on. */
export interface Graft {
  /** 0 for none. */
  swordId: SwordId;
  /**
   * Empty together with a sword id of 0; otherwise one of the skills listed for that catalyst.
   */
  skill: string;
}
/**
 * The id 0 is falsy, and the bench relies on that to tell that no sword is given up.
 */
export const NO_GRAFT: Graft = { swordId: 0, skill: '' };

export interface CatalystChoiceProps {
  catalysts: readonly ReforgeCatalyst[];
  graft: Graft;
  onGraft: (graft: Graft) => void;
}

export function CatalystChoice({ catalysts, graft, onGraft }: CatalystChoiceProps): ReactElement {
  if (catalysts.length === 0) {
    return (
      <p className="reforge-nocatalyst muted">
        魂を移す：ユニークスキルを宿した在庫の剣を炉へ捧げると、その魂がこの一振りへ移る（いまは捧げられる剣がない）。
      </p>
    );
  }
  // With no graft, no catalyst matches and the list is empty, which hides both the skill chips and
  // the line that names a single skill.
  const skills = catalysts.find(({ swordId }) => swordId === graft.swordId)?.skills ?? [];
  const choose = (next: Graft) => {
    audio.se('se_ui_click');
    onGraft(next);
  };
  return (
    <Panel title="魂を移す（任意）" className="reforge-graft">
      <p className="muted">別の魔剣を炉へ捧げると、その剣は失われ、宿していたスキルがこの一振りへ移る。</p>
      <div className="segments">
        {catalysts.map((catalyst) => {
          // Pressing the chosen chip again takes the choice back. Another chip selects its sword
          // with the first skill preset, so a catalyst must come with at least one skill.
          const isChosen = catalyst.swordId === graft.swordId;
          return (
            <Chip
              key={catalyst.swordId}
              isChosen={isChosen}
              text={catalyst.name}
              onClick={() =>
                choose(isChosen ? NO_GRAFT : { swordId: catalyst.swordId, skill: catalyst.skills[0]! })
              }
            />
          );
        })}
      </div>
      {skills.length > 1 && (
        <>
          <p>移す魂を選ぶ</p>
          <div className="segments">
            {skills.map((skill) => (
              <Chip
                key={skill}
                isChosen={skill === graft.skill}
                text={skill}
                onClick={() => choose({ ...graft, skill })}
              />
            ))}
          </div>
        </>
      )}
      {skills.length === 1 && (
        <p>
          移る魂：<b>{skills[0]}</b>
        </p>
      )}
    </Panel>
  );
}

function Chip({
  isChosen,
  text,
  onClick,
}: {
  isChosen: boolean;
  text: string;
  onClick: () => void;
}): ReactElement {
  return (
    <button type="button" className="chip" aria-pressed={isChosen} onClick={onClick}>
      {isChosen && '✓ '}
      {text}
    </button>
  );
}
