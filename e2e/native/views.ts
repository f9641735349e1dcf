import { idle, type Life } from './life.ts';

/* The native side of the renderer: a tree of plain views. Nothing is laid out, so a view under a dialog can be pressed. */

type Props = Readonly<Record<string, unknown>>;
type View = { tag: number; kind: string; props: Props; handle: unknown; children: View[] };

export const display = { x: 0, y: 0, width: 360, height: 640, scale: 2, fontScale: 1 };

const priorities = { Default: 0, Discrete: 1, Continuous: 2, Idle: 3 };

export function newViews(life: Life) {
  let roots: View[] = [];
  let dispatch: (handle: unknown, type: string, event: object) => void;
  let priority = priorities.Default;
  let edits = 0;
  let focused: View | undefined;
  const parents = new Map<number, View | undefined>();

  function fire({ handle, tag }: View, type: string, event: object, urgency = priorities.Discrete) {
    priority = urgency;
    dispatch(handle, type, { target: tag, timestamp: Date.now(), ...event });
    priority = priorities.Default;
  }

  function focus(view?: View) {
    if (focused) fire(focused, 'topBlur', {});
    focused = view;
    if (view) fire(view, 'topFocus', {});
  }

  function mount(view: View, parent?: View) {
    const isNew = !parents.has(view.tag);
    parents.set(view.tag, parent);
    const announce = (type: string, event = {}) =>
      life.after(() => fire(view, type, event, priorities.Default));
    if (isNew && view.props.onLayout) announce('topLayout', { layout: display });
    if (isNew && view.kind === 'RNMapsMapView') announce('topMapReady');
    if (isNew && view.props.autoFocus) life.after(() => focus(view));
    for (const child of view.children) mount(child, view);
  }

  function find(name: string, fits = (_view: View) => true): View {
    const view = shown(roots)
      .filter((it) => nameOf(it) === name && fits(it))
      .at(-1);
    if (!view) throw new Error(`Nothing of the kind is called "${name}"`);
    return view;
  }
  const latestOf = (kind: string) =>
    shown(roots)
      .filter((view) => view.kind === kind)
      .at(-1);

  return {
    uiManager: idle({
      createNode: (tag: number, kind: string, _root: number, props: Props | null, handle: unknown): View => ({
        tag,
        kind,
        props: props ?? {},
        handle,
        children: [],
      }),
      cloneNodeWithNewProps: (view: View, props: Props) => clone(view, props, view.children),
      cloneNodeWithNewChildren: (view: View) => clone(view),
      cloneNodeWithNewChildrenAndProps: clone,
      appendChild: (parent: View, child: View) => parent.children.push(child),
      createChildSet: () => [],
      appendChildToSet: (set: View[], child: View) => set.push(child),
      completeRoot(_root: number, set: View[]) {
        roots = set;
        for (const root of roots) mount(root);
      },
      registerEventHandler: (handler: typeof dispatch) => (dispatch = handler),
      dispatchCommand: (view: View, command: string) =>
        life.after(() => {
          if (command === 'focus') focus(view);
          if (command === 'blur' && view.tag === focused?.tag) focus();
        }),
      measure,
      unstable_getCurrentEventPriority: () => priority,
      ...Object.fromEntries(
        Object.entries(priorities).map(([name, rank]) => [`unstable_${name}EventPriority`, rank]),
      ),
    }),
    dom: idle({
      // Events bubble through this. Without it, presses vanish silently.
      getParentNode: ({ tag }: View) => parents.get(tag)?.handle,
      getChildNodes: (view: Partial<View>) => view.children?.map(({ handle }) => handle) ?? [],
      linkRootNode: () => ({}),
      isConnected: () => true,
      measure,
    }),

    /** The labels and texts that are shown, and what stands in the fields. */
    texts: () =>
      shown(roots)
        .flatMap((view) => [nameOf(view), isField(view) && view.props.text])
        .filter((text) => typeof text === 'string'),
    press(name: string) {
      const view = find(name);
      const touch = { identifier: 0, target: view.tag, pageX: 1, pageY: 1, timestamp: Date.now() };
      fire(view, 'topTouchStart', { ...touch, touches: [touch], changedTouches: [touch] });
      fire(view, 'topTouchEnd', { ...touch, touches: [], changedTouches: [touch] });
    },
    type(name: string, text: string) {
      focus(find(name, isField));
      fire(find(name, isField), 'topChange', { text, eventCount: ++edits });
    },
    /** The properties of the latest view of a kind, if one is shown. */
    propsOf: (kind: string) => latestOf(kind)?.props,
    /** Turns the wheels of an iPhone's picker to a day. */
    turnWheels(day: Date) {
      const wheels = latestOf('RNDateTimePicker');
      if (wheels) fire(wheels, 'topChange', { timestamp: day.getTime() });
    },
    /** The name of the field that has the keyboard. */
    focused: () => focused && nameOf(focused),
  };
}

const isField = ({ kind }: View) => kind.includes('TextInput');

const measure = (_view: View, tell: (...sizes: number[]) => void) =>
  tell(0, 0, display.width, display.height, 0, 0);

const clone = (view: View, props?: Props, children: View[] = []): View => ({
  ...view,
  props: { ...view.props, ...props },
  children: [...children],
});

// No animation runs, so the side menu never slides in: views that one would move have a `nativeID`, and count as shown.
const isHidden = ({ props }: View) =>
  (props.display === 'none' && !props.nativeID) ||
  props.importantForAccessibility === 'no-hide-descendants' ||
  props.accessibilityElementsHidden === true;

const shown = (views: View[]): View[] =>
  views.flatMap((view) => (isHidden(view) ? [] : [view, ...shown(onTop(view))]));

const onTop = ({ kind, children }: View) => (kind === 'RNSScreenStack' ? children.slice(-1) : children);

const textOf = ({ kind, props, children }: View): string =>
  kind === 'RCTRawText' ? String(props.text) : children.map(textOf).join('');

function nameOf(view: View) {
  const { accessibilityLabel, title } = view.props;
  const pinTitle = view.kind === 'RNMapsMarker' && title;
  const name = accessibilityLabel ?? (view.kind === 'RCTText' ? textOf(view) : pinTitle);
  return typeof name === 'string' ? name.trim() : undefined;
}
