/*
 * Draws a calendar from plain HTML elements around one piece of state, the month on show, which
 * starts at the given value or today. The arrows and the two lists only replace that month.
 * Pressing a day reports it and then closes the picker, while Escape closes it without a choice.
 */
import { type CSSProperties, useEffect, useRef, useState } from 'react';
import { dayjs } from '../dates/dayjs';
import { getDeviceLanguage } from '../language/getDeviceLanguage';
import { useEscapeKey } from '../modal/useEscapeKey';
import type { DatePickerProps } from './DatePicker.types';
import { startOfDay } from './startOfDay';

/** Far enough back for everybody's date of birth. */
const YEARS_BACK = 130;
const YEARS_AHEAD = 10;
/**
 * 0 to 6, the weekday numbers of dayjs, where 0 is Sunday.
 */
const FROM_SUNDAY = [...Array(7).keys()];

/** Shows one month, with fields to jump to any other. All days are in UTC. */
export function DatePicker({ value, accentColor, onPick, onClose }: DatePickerProps) {
  const today = dayjs.utc();
  // Stays on the first of a month, since each later change moves it by whole months or years. The
  // grid relies on this to place its first day.
  const [month, setMonth] = useState(() => dayjs.utc(value).startOf('month'));
  useEscapeKey(true, onClose);
  const calendar = useRef<HTMLDivElement>(null);
  // Runs once, after the calendar appears. The second `?.` covers environments without
  // `scrollIntoView`.
  useEffect(() => void calendar.current?.scrollIntoView?.({ block: 'nearest', behavior: 'smooth' }), []);

  // The time zone has to be UTC, like the dates: west of Greenwich, midnight UTC on 1 March is
  // still in February, and the wrong month would be named.
  const write = (date: number, format: Intl.DateTimeFormatOptions) =>
    new Intl.DateTimeFormat(getDeviceLanguage() || undefined, { ...format, timeZone: 'UTC' }).format(date);
  // Both ends stretch to the month on show, so that the list of years has an option for it. In
  // 2025 it runs from 1895 to 2035, and stepping on to January 2036 adds that year.
  const firstYear = Math.min(today.year() - YEARS_BACK, month.year());
  const lastYear = Math.max(today.year() + YEARS_AHEAD, month.year());
  // Cut to the start of the day because the grid compares it with exact midnights. Without a value
  // no day is marked, although the calendar opens at today's month.
  const chosen = value === undefined ? undefined : startOfDay(value);
  // The label names the month that the arrow leads to, as the sign alone says nothing to a screen
  // reader.
  const stepTo = (other: typeof month, sign: string) => (
    <button
      type="button"
      aria-label={write(other.valueOf(), { month: 'long', year: 'numeric' })}
      onClick={() => setMonth(other)}
      style={{ ...styles.arrow, color: accentColor }}
    >
      {sign}
    </button>
  );

  // Only the first day gets a column, and the others follow it: a month that starts on a
  // Wednesday, day 3, begins in column 4. The chosen day's style comes last, so that its dark text
  // replaces the accent colour of today, which would vanish on the accent background.
  return (
    <div ref={calendar} data-testid="date-picker" style={styles.calendar}>
      <div style={styles.header}>
        {stepTo(month.subtract(1, 'month'), '‹')}
        <select
          value={month.month()}
          onChange={({ target }) => setMonth(month.month(Number(target.value)))}
          data-testid="date-picker-month"
          style={styles.select}
        >
          {[...Array(12).keys()].map((index) => (
            <option key={index} value={index}>
              {write(month.month(index).valueOf(), { month: 'long' })}
            </option>
          ))}
        </select>
        <select
          value={month.year()}
          onChange={({ target }) => setMonth(month.year(Number(target.value)))}
          data-testid="date-picker-year"
          style={styles.select}
        >
          {Array.from({ length: lastYear - firstYear + 1 }, (_, index) => lastYear - index).map((year) => (
            <option key={year}>{year}</option>
          ))}
        </select>
        {stepTo(month.add(1, 'month'), '›')}
      </div>
      <div style={styles.days}>
        {FROM_SUNDAY.map((day) => (
          <span key={day} style={styles.weekday}>
            {write(month.day(day).valueOf(), { weekday: 'narrow' })}
          </span>
        ))}
        {Array.from({ length: month.daysInMonth() }, (_, index) => month.date(index + 1).valueOf()).map(
          (date, index) => (
            <button
              key={date}
              type="button"
              aria-label={write(date, { dateStyle: 'long' })}
              aria-pressed={date === chosen}
              onClick={() => {
                // Already the start of the day in UTC, as the month on show starts at midnight.
                onPick(date);
                onClose();
              }}
              style={{
                ...styles.day,
                ...(index === 0 && { gridColumnStart: month.day() + 1 }),
                ...(date === startOfDay(today.valueOf()) && { color: accentColor }),
                ...(date === chosen && { ...styles.chosen, background: accentColor }),
              }}
            >
              {index + 1}
            </button>
          ),
        )}
      </div>
    </div>
  );
}

/**
 * Removes the browser's own look from arrows, lists and days. It is spread first, so that each
 * style can override it, as the lists do with their background.
 */
const button: CSSProperties = {
  height: 40,
  padding: 0,
  border: 0,
  borderRadius: 8,
  background: 'none',
  color: 'inherit',
  font: 'inherit',
  cursor: 'pointer',
};

/**
 * `satisfies` checks the values but keeps the exact keys, so a misspelt style name fails to
 * compile.
 */
const styles = {
  calendar: {
    // Clears the app's tab bar
    scrollMarginBottom: 140,
    padding: 12,
    borderRadius: 12,
    background: '#1E2025',
    color: '#FFFFFF',
    font: '16px Roboto-Regular, sans-serif',
  },
  header: { display: 'flex', gap: 8 },
  arrow: { ...button, flex: '0 0 40px', fontSize: 28 },
  select: { ...button, flex: 1, minWidth: 0, background: '#32353D', textAlign: 'center', colorScheme: 'dark' },
  days: { display: 'grid', gridTemplateColumns: 'repeat(7, 1fr)', marginTop: 8 },
  weekday: { lineHeight: '32px', textAlign: 'center', color: '#8A919E' },
  day: button,
  chosen: { color: '#0A0B0D' },
} satisfies Record<string, CSSProperties>;
