import type { ReactElement } from 'react';
import type { AdventurerId, CustomerId, SwordId } from '../../core/rules/ids.ts';
import { GuideBook } from '../guide/book/GuideBook.tsx';
import type { NavigationFocus } from '../window/navigation-context.ts';
import { AppraisalDesk } from './appraise/AppraisalDesk.tsx';
import { ArchivePanel } from './archive/ArchivePanel.tsx';
import { OrderBoard } from './board/OrderBoard.tsx';
import { CampaignPanel } from './campaign/CampaignPanel.tsx';
import { CounterScreen } from './counter/CounterScreen.tsx';
import { DeliveryPanel } from './delivery/DeliveryPanel.tsx';
import { ForecastPanel } from './forecast/ForecastPanel.tsx';
import { ForgeScreen } from './forge/ForgeScreen.tsx';
import { GoalsPanel } from './goals/GoalsPanel.tsx';
import type { GoalRoute } from './goals/goal-route.ts';
import { MaterialShelf } from './inventory/MaterialShelf.tsx';
import { ObservationLedgerPanel } from './ledger/ObservationLedgerPanel.tsx';
import type { OverlayId } from './overlay-ids.ts';
import type { TimedEvent } from './parts/timeline.ts';
import { MaterialRequestsScreen } from './quests/MaterialRequestsScreen.tsx';
import { RecordsPanel } from './records/RecordsPanel.tsx';
import { RequestsPanel } from './requests/RequestsPanel.tsx';
import type { RequestHandlers } from './requests/request-handlers.ts';
import { RosterPanel } from './roster/RosterPanel.tsx';
import { SettingsPanel } from './settings/SettingsPanel.tsx';
import { ShopExhibition } from './showcase/ShopExhibition.tsx';
import { SkillTreePanel } from './skilltree/SkillTreePanel.tsx';
import { WorkshopUpgradePanel } from './works/WorkshopUpgradePanel.tsx';
import { WorldMap } from './world/WorldMap.tsx';

/** What the workshop lends to the screen that lies over it. */
export interface OverlayHost {
  close: () => void;
  /** What to show first. */
  focus: NavigationFocus;
  /** Shows the appraisal of a sword. */
  appraise: (swordId: SwordId) => void;
  /** Closes the screen and shows the sword that it has just finished. */
  showBirth: (swordId: SwordId) => void;
  customerId: CustomerId | null;
  /** Leaves the counter while the customer waits. */
  suspendCounter: () => void;
  /** Sees the customer off. */
  closeCounter: () => void;
  /** Sounds and notices that go on when the screen closes. */
  play: (events: readonly TimedEvent[]) => void;
  /** Calls the adventurer who brought materials to the counter. */
  serveDeliverer: (adventurerId: AdventurerId, name?: string) => void;
  /** Opens the screen on which adventurers are asked for materials. */
  requestMaterials: () => void;
  goalRoute: GoalRoute;
  requests: RequestHandlers;
  startTour: () => void;
  toTitle: () => void;
}

/** Every screen that opens over the workshop. */
export const OVERLAYS: Readonly<Record<OverlayId, (host: OverlayHost) => ReactElement | false>> = {
  appraise: ({ close, appraise }) => <AppraisalDesk onClose={close} onAppraise={appraise} />,
  forge: ({ close, appraise, showBirth, focus }) => (
    <ForgeScreen onClose={close} onAppraise={appraise} onBirth={showBirth} initialMode={focus.tab} />
  ),
  counter: ({ customerId, closeCounter, suspendCounter, play }) =>
    customerId !== null && (
      <CounterScreen
        key={customerId}
        customerId={customerId}
        onClose={closeCounter}
        onSuspend={suspendCounter}
        play={play}
      />
    ),
  showcase: ({ close }) => <ShopExhibition onClose={close} />,
  // Another way in shows its own goods, also from the open shelf.
  inventory: ({ close, focus }) => (
    <MaterialShelf
      key={`${focus.tab} ${focus.materialId}`}
      onClose={close}
      initialTab={focus.tab}
      focusMaterialId={focus.materialId}
    />
  ),
  quests: ({ close, focus }) => (
    <MaterialRequestsScreen onClose={close} initialMaterialId={focus.materialId} />
  ),
  materialRequest: ({ close }) => <MaterialRequestsScreen onClose={close} />,
  world: ({ close, focus }) => <WorldMap onClose={close} initialFaction={focus.faction} />,
  board: ({ close, focus, requestMaterials }) => (
    <OrderBoard onClose={close} initialFaction={focus.faction} onMaterialRequest={requestMaterials} />
  ),
  forecast: ({ close }) => <ForecastPanel onClose={close} />,
  campaign: ({ close }) => <CampaignPanel onClose={close} />,
  goals: ({ close, goalRoute }) => <GoalsPanel onClose={close} route={goalRoute} />,
  requests: ({ close, requests }) => <RequestsPanel onClose={close} handlers={requests} />,
  delivery: ({ close, serveDeliverer }) => <DeliveryPanel onClose={close} onSellTo={serveDeliverer} />,
  roster: ({ close, focus }) => <RosterPanel onClose={close} focus={focus} />,
  workshop: ({ close }) => <WorkshopUpgradePanel onClose={close} />,
  skilltree: ({ close }) => <SkillTreePanel onClose={close} />,
  ledger: ({ close }) => <ObservationLedgerPanel onClose={close} />,
  records: ({ close, focus }) => (
    <RecordsPanel onClose={close} initialTab={focus.tab} initialCaseId={focus.caseId} />
  ),
  archive: ({ close, appraise, focus }) => (
    <ArchivePanel onClose={close} onAppraise={appraise} initialTab={focus.tab} />
  ),
  guide: ({ close, focus, startTour }) => (
    <GuideBook onClose={close} initialTopic={focus.topic} onTour={startTour} />
  ),
  settings: ({ close, toTitle }) => <SettingsPanel onClose={close} onTitle={toTitle} />,
};
