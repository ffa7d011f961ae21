/** For how long it keeps the processor busy, in milliseconds. What else the machine does meanwhile does not count. */
export function measureWork(work: () => void): number {
  const before = process.cpuUsage();
  work();
  const { user, system } = process.cpuUsage(before);
  return (user + system) / 1000;
}
