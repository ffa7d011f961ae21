import { SAMPLE_PASSWORD } from '../sandbox/data/members';
import { createSandbox } from '../sandbox/server';
import { addPosts } from '../testing/addPosts';
import { startApp } from './startApp';
import { SYSTEMS } from './systems';

/**
 * Starts the app of a phone, signs a member in and waits for the newsfeed: `tsx phone/main.ts ios script.js`,
 * with the script that `expo export -p ios --no-bytecode` makes, or the same for Android. Whatever goes wrong
 * on the way and is not caught ends it as a failure, and so does a logged error.
 */
async function main([system = '', script = '']: string[]): Promise<void> {
  const { state, url } = await createSandbox();
  addPosts(state, 1, state.members.lookUp('mateo')!.guid);

  const screen = startApp(SYSTEMS[system as keyof typeof SYSTEMS], script, url);
  await screen.tap('Login');
  await screen.type('Username', 'ada');
  await screen.type('Password', SAMPLE_PASSWORD);
  await screen.tap('Login');
  await screen.find('Post 0');
  process.exit();
}

void main(process.argv.slice(2));
