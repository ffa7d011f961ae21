const questions = new Set<() => Promise<boolean>>();

/**
 * Has the member asked before a link or another account takes all open screens away. Without their consent
 * everything stays. Returns how to take the question back.
 */
export function askBeforeLeaving(question: () => Promise<boolean>): () => void {
  questions.add(question);
  return () => questions.delete(question);
}

/** Whether nothing is lost that the member wants to keep. */
export async function mayLeave(): Promise<boolean> {
  for (const question of questions) {
    if (!(await question())) return false;
  }
  return true;
}
