import {
  useCallback,
  useContext,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useState,
  useSyncExternalStore,
} from "react";
import { useDispatch } from "react-redux";
import { ScreenContext } from "@/navigation/screen-context";
import type { Chart, Implementations, JourneyContext, Send } from "./chart";
import type { Journey } from "./journey";
import { type JourneyState, Run } from "./run-chart";

interface ShownJourney<Context> {
  state: JourneyState<Context>;
  previous: JourneyState<Context> | undefined;
  send: Send;
}

interface Input<Context> {
  context?: Partial<Context>;
  implementations?: Implementations<Context>;
  /** Told of each step, also of one that leads nowhere. */
  onStep?: (state: JourneyState<Context>) => void;
}

/** A journey within one component, which shows its states. It lasts as long as the component. */
export function useJourney<Context extends JourneyContext>(
  chart: Chart<Context>,
  { context, implementations, onStep }: Input<Context> = {},
): ShownJourney<Context> {
  const dispatch = useDispatch();
  const tell = useEffectEvent((state: JourneyState<Context>) => onStep?.(state));
  const [{ run, listeners }] = useState(() => {
    const steps = new Set<(state: JourneyState<Context>) => void>();
    const own = { ...chart, context: { ...chart.context, dispatch, ...context } };
    const onEachStep = (state: JourneyState<Context>) => {
      for (const listener of steps) listener(state);
    };
    return { run: new Run(own, implementations, { onStep: onEachStep }), listeners: steps };
  });
  const state = useSyncExternalStore(run.subscribe, run.getState);
  useEffect(() => {
    const listener = (next: JourneyState<Context>) => tell(next);
    listeners.add(listener);
    run.start();
    return () => {
      run.leave();
      listeners.delete(listener);
    };
  }, [run, listeners]);
  return { state, previous: run.getPrevious(), send: run.send };
}

/** For the entry screen of a journey with a screen for each state. Answers how it tells the journey something. */
export function useRoutedJourney<Context extends JourneyContext>(
  journey: Journey<Context>,
  context?: Omit<Partial<Context>, "dispatch">,
): Send {
  const dispatch = useDispatch();
  const open = useEffectEvent(() => {
    journey.create({ dispatch, ...context } as Partial<Context>);
  });
  useEffect(() => open(), []);
  return useSend(journey);
}

/** How a screen of the journey tells it something. While another screen covers it, it has nothing to say. */
export function useSend<Context extends JourneyContext>(journey: Journey<Context>): Send {
  const { id, isVisible } = useContext(ScreenContext);
  return useCallback<Send>(
    (type, payload) => {
      if (isVisible) journey.sendFrom(id, type, payload);
    },
    [id, isVisible, journey],
  );
}

/**
 * For a journey whose pages all stand on one screen, with the shown one in the store. It lasts as long as that screen. Answers
 * how the shown page tells it something: the second tap of two comes when the journey has left that page already.
 */
export function useStagedJourney<Context extends JourneyContext>(
  journey: Journey<Context>,
  shown: string,
  open: () => Run<Context>,
): Send {
  // Somebody else may ask the store for a page. The journey has an event of that name.
  useLayoutEffect(() => {
    const state = journey.getStateName();
    if (state !== undefined && state !== shown) journey.send(shown);
  }, [journey, shown]);
  const begin = useEffectEvent(open);
  // Before the user sees the last page of an earlier journey.
  useLayoutEffect(() => {
    const run = begin();
    return () => run.leave();
  }, []);
  return useCallback<Send>(
    (type, payload) => {
      if (journey.getStateName() === shown) journey.send(type, payload);
    },
    [journey, shown],
  );
}
