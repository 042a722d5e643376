import { expect, test } from 'vitest';
import { TimeSystem } from './time-system.ts';

const at = (turn: number): TimeSystem => {
  const time = new TimeSystem();
  time.initializeCalendar(turn, 9);
  return time;
};

test.each([
  { turn: 1, date: '1年 1月 前半', season: '冬', customers: 90 },
  { turn: 10, date: '1年 5月 後半', season: '春', customers: 100 },
  { turn: 11, date: '1年 6月 前半', season: '夏', customers: 120 },
  { turn: 16, date: '1年 8月 後半', season: '夏', customers: 120 },
  { turn: 22, date: '1年 11月 後半', season: '秋', customers: 100 },
  { turn: 49, date: '3年 1月 前半', season: '冬', customers: 90 },
])('turn $turn', ({ turn, date, season, customers }) => {
  const time = at(turn);
  expect([time.getDateString(), time.getSeasonName(), time.getTimeBasedCustomerMultiplier()]).toEqual([
    date,
    season,
    customers,
  ]);
});

test('a calendar starts within its bounds, and hours roll over into turns', () => {
  const time = new TimeSystem();
  time.initializeCalendar(0, 30);
  expect([time.getCurrentDay(), time.getCurrentHour()]).toEqual([1, 23]);
  time.advanceHour(26);
  expect([time.getCurrentDay(), time.getCurrentHour(), time.getTimeOfDayName()]).toEqual([3, 1, '夜']);
});

test('the report tells of a festival', () => {
  const time = at(12);
  time.addHoliday(12);
  expect(time.generateTimeReport()).toBe(
    '=== 現在の暦 ===\n日付: 1年 6月 後半\n季節: 夏\n★祭り\n\n【時間による効果】\n客数倍率: 150%\n価格倍率: 125%',
  );
});

test('a loaded calendar keeps its own length of months and its festivals', () => {
  const time = at(9);
  time.setCalendarSettings(4, 12);
  time.addHoliday(9);
  const loaded = new TimeSystem();
  loaded.loadState(JSON.parse(JSON.stringify(time.toState())));
  expect([loaded.getMonth(), loaded.isHoliday()]).toEqual([3, true]);
  expect(loaded.toState()).toEqual(time.toState());
});
