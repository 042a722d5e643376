import type { ReactElement } from 'react';
import { type Choice, ChoiceList } from '../../../kit/ChoiceList.tsx';

export interface CaseChoiceProps<Id extends string | number> {
  name: string;
  options: readonly Choice<Id>[];
  value: Id;
  onChange: (id: Id) => void;
}

/** A choice with its name before it. */
export function CaseChoice<Id extends string | number>(props: CaseChoiceProps<Id>): ReactElement {
  const { name, ...choice } = props;
  return (
    <div className="case-choice">
      <span className="soft">{name}</span>
      <ChoiceList label={name} {...choice} />
    </div>
  );
}
