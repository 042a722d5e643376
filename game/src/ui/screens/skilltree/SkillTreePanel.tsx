import type { ReactElement } from 'react';
import { useGame } from '../../../app/use-game.ts';
import { RawText } from '../../../i18n/raw-text.ts';
import { translate } from '../../../i18n/translate.ts';
import { MASTERY_POINT_ICON, skillBranchIcon } from '../../assets/index.ts';
import { formatNumber } from '../../kit/numbers.ts';
import { Panel } from '../../kit/Panel.tsx';
import { PixelImage } from '../../kit/PixelImage.tsx';
import { OverlayWindow } from '../../window/OverlayWindow.tsx';
import { LateSkillEntry } from './LateSkillEntry.tsx';
import { SkillNodeEntry } from './SkillNodeEntry.tsx';
import { SKILL_BRANCH_HINTS } from './skill-texts.ts';
import './SkillTreePanel.css';

/** Where the smith turns mastery points into techniques, branch by branch. */
export function SkillTreePanel({ onClose }: { onClose: () => void }): ReactElement {
  const { game } = useGame();
  const tree = game.getSkillTree();
  return (
    <OverlayWindow
      wide
      title="研鑽〈技術習得〉"
      subtitle="熟練点を使って技術を身につける — 取引と歳月で熟練を積む"
      help="skilltree"
      footer={
        <>
          <span className="soft">
            <RawText
              text={translate('各系統を順に会得。段のある技能は、最大{max}段まで高められる。', {
                max: tree.getLateMaxRank(),
              })}
            />
          </span>
          <span className="skill-points">
            <PixelImage src={MASTERY_POINT_ICON} size={16} />
            {'熟練点：'}
            <b>{formatNumber(game.getMasteryPoints())}</b>
          </span>
        </>
      }
      onClose={onClose}
    >
      <div className="skill-tree">
        {tree.getBranches().map((branch) => (
          <Branch key={branch} branch={branch} />
        ))}
      </div>
    </OverlayWindow>
  );
}

function Branch({ branch }: { branch: string }): ReactElement {
  const tree = useGame().game.getSkillTree();
  const nodes = tree.getBranchNodes(branch);
  const lateSkills = tree.getLateSkills().filter(({ requires }) => nodes.some(({ id }) => id === requires));
  const crest = skillBranchIcon(branch);
  return (
    <Panel corners={false} className="skill-branch">
      <header data-first className="skill-branch__head">
        {crest && <PixelImage src={crest} size={20} />}
        <h3>{branch}</h3>
        <p className="soft">{SKILL_BRANCH_HINTS[branch]}</p>
      </header>
      <ol>
        {nodes.map((node) => (
          <SkillNodeEntry key={node.id} node={node} />
        ))}
        {lateSkills.map((skill) => (
          <LateSkillEntry key={skill.id} skill={skill} />
        ))}
      </ol>
    </Panel>
  );
}
