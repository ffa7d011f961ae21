import type { Locator } from 'playwright-core';

export interface Point {
  x: number;
  y: number;
}

/** Once the list has come to rest: a finger that comes down before stops it, and presses nothing. */
export async function findMiddle(element: Locator): Promise<Point> {
  let box = (await element.boundingBox())!;
  for (let top = NaN; top !== box.y; box = (await element.boundingBox())!) {
    top = box.y;
    await element.page().waitForTimeout(300);
  }
  return { x: box.x + box.width / 2, y: box.y + box.height / 2 };
}
