import type { ReactElement, ReactNode } from 'react';
import { useGame } from '../../../app/use-game.ts';
import { HUD_ICONS } from '../../assets/index.ts';
import { formatGold, formatNumber } from '../../kit/numbers.ts';
import { PixelImage } from '../../kit/PixelImage.tsx';
import { CashOutlook } from './CashOutlook.tsx';
import { SeasonalRevenue, YearlyRevenue } from './RevenuePanels.tsx';

export function SalesTab(): ReactElement {
  const statistics = useGame().game.getStatisticsSystem();
  return (
    <div className="records">
      <CashOutlook />
      <dl className="stat-cards">
        <StatCard
          label="総売上"
          value={formatGold(statistics.getTotalRevenue())}
          icon={HUD_ICONS.coinstack}
        />
        <StatCard label="総利益" value={formatGold(statistics.getTotalProfit())} icon={HUD_ICONS.coinstack} />
        <StatCard label="取引数" value={formatNumber(statistics.getTotalTransactions())} />
        <StatCard label="平均単価" value={formatGold(statistics.getAverageTransactionValue())} />
      </dl>
      <YearlyRevenue />
      <SeasonalRevenue />
    </div>
  );
}

export interface StatCardProps {
  label: ReactNode;
  value: string;
  icon?: string;
}

export function StatCard({ label, value, icon }: StatCardProps): ReactElement {
  return (
    <div className="stat-card">
      <dt>{label}</dt>
      <dd>
        {icon && <PixelImage src={icon} size={32} />}
        {value}
      </dd>
    </div>
  );
}
