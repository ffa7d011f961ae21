/** As players show times: whole minutes and seconds, also beyond an hour. */
export function formatSeconds(seconds: number): string {
  const whole = Math.round(seconds);
  return [Math.floor(whole / 60), whole % 60]
    .map((part) => String(part).padStart(2, '0'))
    .join(':');
}
