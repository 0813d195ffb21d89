import { useCallback, useContext, useEffect, useEffectEvent, useState, useSyncExternalStore } from "react";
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
