import {
  type DateParts,
  MONTHS_PER_YEAR,
  SEASON_NAMES,
  TURNS_PER_MONTH,
  TURNS_PER_YEAR,
} from '../rules/calendar.ts';
import { formatDateParts } from '../rules/date-text.ts';
import type { Turn } from '../rules/ids.ts';
import { clamp, intDiv } from '../rules/numbers.ts';

/** 0 spring to 3 winter. */
export type Season = 0 | 1 | 2 | 3;
/** 0 morning, 1 noon, 2 evening, 3 night. */
export type TimeOfDay = 0 | 1 | 2 | 3;

const TIME_OF_DAY_NAMES = ['朝', '昼', '夕方', '夜'] as const;

export interface TimeState {
  currentDay: Turn;
  currentHour: number;
  daysPerMonth: number;
  daysPerYear: number;
  holidays: Turn[];
}

/** The session's calendar. A "day" is a half-month turn; only the time of day knows hours. */
export class TimeSystem {
  private currentDay: Turn = 1;
  private currentHour = 9;
  private daysPerMonth = TURNS_PER_MONTH;
  private daysPerYear = TURNS_PER_YEAR;
  private holidays = new Set<Turn>();

  initializeCalendar(startDay: Turn, startHour: number): void {
    this.currentDay = Math.max(1, startDay);
    this.setHour(startHour);
    this.holidays.clear();
  }

  setCalendarSettings(daysPerMonth: number, monthsPerYear: number): void {
    this.daysPerMonth = Math.max(1, daysPerMonth);
    this.daysPerYear = this.daysPerMonth * Math.max(1, monthsPerYear);
  }

  advanceTime(turns: number): void {
    this.currentDay += turns;
  }

  advanceHour(hours: number): void {
    const total = this.currentHour + hours;
    this.currentDay += Math.floor(total / 24);
    this.currentHour = total % 24;
  }

  setHour(hour: number): void {
    this.currentHour = clamp(hour, 0, 23);
  }

  getCurrentDay(): Turn {
    return this.currentDay;
  }

  getCurrentHour(): number {
    return this.currentHour;
  }

  getHalfOfMonth(): DateParts['half'] {
    return this.getDayOfMonth() === 1 ? 1 : 2;
  }

  getDayOfMonth(): number {
    return ((this.currentDay - 1) % this.daysPerMonth) + 1;
  }

  getMonth(): number {
    return (intDiv(this.currentDay - 1, this.daysPerMonth) % MONTHS_PER_YEAR) + 1;
  }

  getYear(): number {
    return intDiv(this.currentDay - 1, this.daysPerYear) + 1;
  }

  getSeason(): Season {
    const month = this.getMonth();
    if (month >= 3 && month <= 5) return 0;
    if (month >= 6 && month <= 8) return 1;
    return month >= 9 && month <= 11 ? 2 : 3;
  }

  getSeasonAsInt(): Season {
    return this.getSeason();
  }

  getSeasonName(): string {
    return SEASON_NAMES[this.getSeason()];
  }

  isSeason(season: number): boolean {
    return this.getSeason() === season;
  }

  getTimeOfDay(): TimeOfDay {
    const hour = this.currentHour;
    if (hour >= 6 && hour <= 11) return 0;
    if (hour >= 12 && hour <= 17) return 1;
    return hour >= 18 && hour <= 20 ? 2 : 3;
  }

  getTimeOfDayAsInt(): TimeOfDay {
    return this.getTimeOfDay();
  }

  getTimeOfDayName(): string {
    return TIME_OF_DAY_NAMES[this.getTimeOfDay()];
  }

  isHoliday(): boolean {
    return this.holidays.has(this.currentDay);
  }

  addHoliday(day: Turn): void {
    this.holidays.add(day);
  }

  removeHoliday(day: Turn): void {
    this.holidays.delete(day);
  }

  clearHolidays(): void {
    this.holidays.clear();
  }

  /** Percent of the usual visitors. */
  getTimeBasedCustomerMultiplier(): number {
    const holiday = this.isHoliday() ? 30 : 0;
    return clamp(100 + holiday + this.seasonal(20, -10), 50, 300);
  }

  /** Percent of the usual prices. */
  getTimeBasedPriceMultiplier(): number {
    const holiday = this.isHoliday() ? 15 : 0;
    return clamp(100 + holiday + this.seasonal(10, -5), 80, 150);
  }

  private seasonal(summer: number, winter: number): number {
    const season = this.getSeason();
    if (season === 1) return summer;
    return season === 3 ? winter : 0;
  }

  getDateString(): string {
    return formatDateParts(this.getYear(), this.getMonth(), this.getHalfOfMonth());
  }

  getFullDateTimeString(): string {
    return this.getDateString();
  }

  generateTimeReport(): string {
    return [
      '=== 現在の暦 ===',
      `日付: ${this.getDateString()}`,
      `季節: ${this.getSeasonName()}`,
      ...(this.isHoliday() ? ['★祭り'] : []),
      '',
      '【時間による効果】',
      `客数倍率: ${this.getTimeBasedCustomerMultiplier()}%`,
      `価格倍率: ${this.getTimeBasedPriceMultiplier()}%`,
    ].join('\n');
  }

  toState(): TimeState {
    return {
      currentDay: this.currentDay,
      currentHour: this.currentHour,
      daysPerMonth: this.daysPerMonth,
      daysPerYear: this.daysPerYear,
      holidays: [...this.holidays],
    };
  }

  loadState(state: Readonly<TimeState>): void {
    this.currentDay = state.currentDay;
    this.currentHour = state.currentHour;
    this.daysPerMonth = state.daysPerMonth;
    this.daysPerYear = state.daysPerYear;
    this.holidays = new Set(state.holidays);
  }
}
