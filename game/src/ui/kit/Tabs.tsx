import type { ReactElement, ReactNode } from 'react';
import { classNames } from './class-names.ts';
import './Tabs.css';

export interface TabsProps<Id extends string> {
  tabs: readonly { id: Id; label: ReactNode; title?: string }[];
  active: Id;
  onChange: (id: Id) => void;
}

export function Tabs<Id extends string>({ tabs, active, onChange }: TabsProps<Id>): ReactElement {
  return (
    <div className="tabs" role="tablist">
      {tabs.map(({ id, label, title }) => (
        <button
          key={id}
          type="button"
          role="tab"
          title={title}
          aria-selected={id === active}
          className={classNames('tab', id === active && 'is-active')}
          onClick={() => onChange(id)}
        >
          {label}
        </button>
      ))}
    </div>
  );
}
