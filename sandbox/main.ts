import { createSandbox } from './server';

/**
 * Starts the sandbox by itself: `tsx sandbox/main.ts [port]`. A taken port gives way to a free one. With
 * the build record of a tenant, members can sign in on the web too.
 */
async function main(): Promise<void> {
  const port = Number(process.argv[2] ?? 0);
  const webLogin = Boolean(process.env.EXPO_PUBLIC_BUILD_RECORD);
  const sandbox = await createSandbox({ port, webLogin }).catch(() => createSandbox({ webLogin }));
  process.stdout.write(`Sandbox: ${sandbox.url}\n`);
  for (const signal of ['SIGINT', 'SIGTERM'] as const) {
    process.once(signal, () => void sandbox.close().then(() => process.exit(0)));
  }
}

void main();
