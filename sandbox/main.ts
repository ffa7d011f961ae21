import { createSandbox } from './server';

/** Starts the sandbox by itself: `tsx sandbox/main.ts [port]`. A taken port gives way to a free one. */
async function main(): Promise<void> {
  const port = Number(process.argv[2] ?? 0);
  const sandbox = await createSandbox({ port }).catch(() => createSandbox());
  process.stdout.write(`Sandbox: ${sandbox.url}\n`);
  for (const signal of ['SIGINT', 'SIGTERM'] as const) {
    process.once(signal, () => void sandbox.close().then(() => process.exit(0)));
  }
}

void main();
