const DAY = 24 * 60 * 60;

const twoDigits = (value: number) => String(value).padStart(2, '0');

/**
 * A length in milliseconds as players show it, "04:59" or "01:04:59". The short form leaves out the seconds:
 * "1h 4m", "4m".
 */
export function formatDuration(milliseconds: number, short = false): string {
  const total = Math.floor(milliseconds / 1000) % DAY;
  const hours = Math.floor(total / 3600);
  const minutes = Math.floor(total / 60) % 60;
  if (short) {
    return (hours ? `${hours}h ` : '') + (minutes ? `${minutes}m` : '') || '0m';
  }
  const parts = hours ? [hours, minutes, total % 60] : [minutes, total % 60];
  return parts.map(twoDigits).join(':');
}
