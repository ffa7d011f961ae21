import { setTimeout as sleep } from 'node:timers/promises';

interface View {
  tag: number;
  type: string;
  props: Record<string, unknown>;
  children: View[];
  /** What React knows this view by when something happens to it. */
  instance: unknown;
}

type SendEvent = (instance: unknown, type: string, event: object) => void;

/** Nothing is laid out here: the app hears the same size of every view. */
export const WINDOW = { width: 400, height: 800 };

/** Where a text can stand. Anywhere else a phone leaves it out without a word. */
const AROUND_TEXT = /^RCT(Virtual)?Text$|TextInput/;

/** How long a member waits for anything to appear, in milliseconds: long enough for a busy machine. */
const PATIENCE = 90_000;

/** What React Native's renderer draws on, and the member before it who reads, types and taps. */
export class Screen {
  private views: View[] = [];
  private sendEvent: SendEvent = () => {};
  private readonly laidOut = new Set<number>();

  /** The renderer never changes a view: it draws a changed copy, and hands over the new whole. */
  readonly canvas = {
    createNode: (tag: number, type: string, _root: number, props: object, instance: unknown) => ({
      tag,
      type,
      props: { ...props },
      children: [],
      instance,
      // Tells the animations' library that this is native, and nothing to be copied.
      REANIMATED_MAGIC_KEY: true,
    }),
    cloneNodeWithNewChildren: (view: View) => copy(view, {}, []),
    cloneNodeWithNewProps: (view: View, props: object) => copy(view, props, view.children),
    cloneNodeWithNewChildrenAndProps: (view: View, props: object) => copy(view, props, []),
    createChildSet: () => [],
    appendChild: (parent: View, child: View) => parent.children.push(child),
    appendChildToSet: (views: View[], view: View) => views.push(view),
    completeRoot: (_root: number, views: View[]) => {
      this.views = views;
      setImmediate(() => listAll(views).forEach((view) => this.layOut(view)));
    },
    registerEventHandler: (sendEvent: SendEvent) => {
      this.sendEvent = sendEvent;
    },
    measure(_view: View, answer: (...frame: number[]) => void) {
      answer(0, 0, WINDOW.width, WINDOW.height, 0, 0);
    },
    setIsJSResponder() {},
    dispatchCommand() {},
  };

  /** Waits until a view of that name, or around that text, is on the screen. The uppermost counts. */
  async find(name: string, kind = ''): Promise<View> {
    for (const start = Date.now(); Date.now() - start < PATIENCE; await sleep(50)) {
      const view = listAll(this.views).findLast(
        ({ type, props, children }) =>
          type.includes(kind) &&
          (props.accessibilityLabel === name ||
            children.some((child) => child.props.text === name)),
      );
      if (view) return view;
    }
    const texts = listAll(this.views).flatMap(({ props }) => props.text ?? []);
    throw new Error(`"${name}" does not appear among: ${texts.join(' | ')}`);
  }

  async tap(name: string): Promise<void> {
    const { tag, instance } = await this.find(name);
    const touch = { identifier: 0, target: tag, pageX: 0, pageY: 0, timestamp: Date.now() };
    const event = { ...touch, changedTouches: [touch] };
    this.sendEvent(instance, 'topTouchStart', { ...event, touches: [touch] });
    this.sendEvent(instance, 'topTouchEnd', { ...event, touches: [] });
  }

  async type(field: string, text: string): Promise<void> {
    const { instance } = await this.find(field, 'TextInput');
    this.sendEvent(instance, 'topChange', { text, eventCount: 1 });
  }

  /** What follows on a phone once the views have their places. */
  private layOut({ tag, type, props, children, instance }: View): void {
    const text = children.find((child) => child.type === 'RCTRawText');
    if (text && !AROUND_TEXT.test(type)) {
      throw new Error(
        `No phone shows this text, which stands outside of Text: "${text.props.text}"`,
      );
    }
    if (!props.onLayout || this.laidOut.has(tag)) return;
    this.laidOut.add(tag);
    setImmediate(() =>
      this.sendEvent(instance, 'topLayout', { layout: { x: 0, y: 0, ...WINDOW } }),
    );
  }
}

const copy = (view: View, props: object, children: View[]): View => ({
  ...view,
  props: { ...view.props, ...props },
  children,
});

/** The views with all that is in them, without what is hidden. */
function listAll(views: View[]): View[] {
  return views
    .filter(({ props }) => props.display !== 'none')
    .flatMap((view) => [view, ...listAll(view.children)]);
}
