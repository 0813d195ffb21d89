/*
 * Walks the user through possible causes of a failed calibration as a chart of chat states, one
 * question at a time. Ruling out a cause leads to the next question; finding one ends in a state
 * that offers either another calibration or a live chat. The chart names most of its effects by
 * string, and the table of actions at the end carries them out with callbacks that the screen puts
 * into the context. Before a live chat opens, the answers given so far are turned into a
 * transcript in that same context.
 */
import { PinDrawing } from "@/parts/valves/pin-drawing";
import { trackAction } from "@/state/analytics/actions";
import type {
  Chart,
  ChartState,
  Effect,
  Implementations,
  JourneyContext,
  JourneyEvent,
} from "@/state/journeys/chart";
import { update } from "@/state/journeys/chart";
import { type ChatUser, getTroubleshootingButtonId } from "@/state/support/launch-live-chat";
import type { ChatAnswer, ChatItem, ChatList, ChatTooltip } from "@/state/troubleshooting/chat-items";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import type { RunLiveChat } from "../../use-live-chat-runner";
import { ACTION_EVENTS, SCREEN_NAMES } from "../tracking";
import { actions, states, transitions } from "./constants";
import { messages } from "./messages";

/** What the user was asked, and the answer. */
type Transcript = readonly (readonly [question: string, answer: string])[];

/**
 * Optional apart from what JourneyContext asks for, because the chart starts with nothing but an
 * empty dispatch and the screen supplies the rest. The chart itself writes only the transcript.
 */
export interface CalibrationContext extends JourneyContext {
  /** Of the valve. */
  type?: string;
  model?: string;
  user?: ChatUser;
  transcript?: Transcript;
  /** Whether the valve has been told since the start that it's mounted otherwise. */
  hasTurned?: () => boolean;
  /**
   * Called after the tap has been tracked. The chart has no transition out of CALIBRATING, so
   * leaving the page is up to this callback.
   */
  startCalibration?: () => void;
  closeTroubleshooting?: () => void;
  runLiveChat?: RunLiveChat;
}

type State = ChartState<CalibrationContext>;

/**
 * These names link both sides of a state: an answer sends its transition, and the state's "on"
 * must have a key of the same name, or the tap leads nowhere.
 */
const { YES, NO, NEXT, CALIBRATE_AGAIN, CONTACT, CLOSE } = transitions;
/**
 * The order counts, because a given answer is stored as an index: 0 is yes and 1 is no. Yes isn't
 * always the good news: for the heating and the pin it rules the cause out, for the crust and the
 * diaphragm it confirms it.
 */
const yesOrNo: ChatAnswer[] = [
  { message: messages.yes, transition: YES },
  { message: messages.no, transition: NO },
];
/**
 * Its transition has an action but no target in remedy and contact, so the journey stays where it
 * is while the page closes.
 */
const close: ChatAnswer = { message: messages.close, transition: CLOSE };

const picture = (name: "coin" | "oxidation" | "diaphragm", label: MessageDescriptor): ChatTooltip => ({
  image: <PinDrawing name={name} label={label} size={160} />,
  isFullScreen: true,
});

/** A question about one cause, and what the answers lead to. */
const question = (
  value: keyof typeof states,
  text: MessageDescriptor,
  on: State["on"],
  more?: Partial<ChatItem>,
): State => ({ meta: { value, text, answers: yesOrNo, ...more } satisfies ChatItem, on });

/** Says what to do about a cause that the user has found, and offers to try again. */
const remedy = (value: keyof typeof states, text: MessageDescriptor, entry?: string): State => ({
  entry,
  meta: {
    value,
    text,
    answers: [
      { message: messages.calibrateAgain, transition: CALIBRATE_AGAIN, displaySpinnerUponTap: true },
      close,
    ],
  } satisfies ChatItem,
  on: {
    [CALIBRATE_AGAIN]: { target: states.CALIBRATING, actions: actions.START_CALIBRATION },
    [CLOSE]: { actions: actions.CLOSE_TROUBLESHOOTING },
  },
});

/**
 * A text may be one part or a list of parts, and flat() makes a list of both. Descriptors are
 * formatted, strings stay as they are, and an undefined part is joined as nothing, though its
 * space remains.
 */
const textOf = (text: ChatItem["text"]) =>
  ([text].flat() as (MessageDescriptor | string | undefined)[])
    .map((part) => (typeof part === "object" ? formatMessage(part) : part))
    .join(" ");

/**
 * Keeps the order of the chat and yields one pair for each answered item. Items that are still
 * open, or whose index has no answer, add nothing, since flatMap drops the empty lists.
 */
const toTranscript = (list: ChatList): Transcript =>
  list.flatMap(({ text, answers = [], answer }) => {
    // Compared with undefined rather than tested for truth, because 0 is a real answer: with yes
    // and no, answer 0 gives "Yes" and must not count as unanswered.
    const given = answer === undefined ? undefined : answers[answer];
    return given ? [[textOf(text), textOf(given.message)] as const] : [];
  });

/**
 * Has to stand before OPEN_LIVE_CHAT in the list of actions, since that one reads the transcript
 * from the context. An event without answers gives an empty transcript.
 */
const noteAnswers = update<CalibrationContext>((_, { answers }: JourneyEvent) => ({
  transcript: toTranscript((answers as ChatList | undefined) ?? []),
}));

/** Only the support can help. */
const contact = (value: keyof typeof states, text: MessageDescriptor, entry?: string): State => ({
  entry,
  meta: {
    value,
    text,
    answers: [{ message: messages.liveChat, transition: CONTACT }, close],
  } satisfies ChatItem,
  on: {
    [CONTACT]: { actions: [noteAnswers, actions.OPEN_LIVE_CHAT] },
    [CLOSE]: { actions: actions.CLOSE_TROUBLESHOOTING },
  },
});

/** Looks for what keeps a valve from being calibrated, one cause after another. */
export const trvCalibrationTroubleshootingMachine: Chart<CalibrationContext> = {
  id: "trv-calibration",
  initial: states.HEATING,
  context: { dispatch: null },
  states: {
    [states.HEATING]: question(states.HEATING, messages.heating, {
      [YES]: states.PIN,
      [NO]: states.HEATING_NOT_ACTIVE,
    }),
    [states.HEATING_NOT_ACTIVE]: remedy(
      states.HEATING_NOT_ACTIVE,
      messages.heatingNotActive,
      actions.TRACK_HEATING_NOT_ACTIVE,
    ),
    [states.PIN]: question(
      states.PIN,
      messages.pin,
      { [YES]: states.ORIENTATION, [NO]: states.PIN_STUCK },
      { tooltip: picture("coin", messages.pinPicture) },
    ),
    [states.PIN_STUCK]: {
      entry: actions.TRACK_VALVE_PIN_STUCK,
      ...question(states.PIN_STUCK, messages.pinStuck, {
        [YES]: states.PIN_FREED,
        [NO]: states.PIN_STAYS_STUCK,
      }),
    },
    [states.PIN_FREED]: remedy(states.PIN_FREED, messages.pinFreed),
    [states.PIN_STAYS_STUCK]: contact(states.PIN_STAYS_STUCK, messages.pinStaysStuck),
    [states.ORIENTATION]: question(
      states.ORIENTATION,
      messages.orientation,
      {
        [NEXT]: [
          { guard: ({ hasTurned }) => hasTurned?.() ?? false, target: states.WRONG_ORIENTATION },
          { target: states.OXIDATION },
        ],
      },
      { answers: [{ message: messages.done, transition: NEXT }] },
    ),
    [states.WRONG_ORIENTATION]: remedy(
      states.WRONG_ORIENTATION,
      messages.wrongOrientation,
      actions.TRACK_WRONG_ORIENTATION,
    ),
    [states.OXIDATION]: question(
      states.OXIDATION,
      messages.oxidation,
      { [YES]: states.HAS_OXIDATION, [NO]: states.DIAPHRAGM },
      { tooltip: picture("oxidation", messages.oxidationPicture) },
    ),
    [states.HAS_OXIDATION]: remedy(
      states.HAS_OXIDATION,
      messages.hasOxidation,
      actions.TRACK_VALVE_HAS_OXIDATION,
    ),
    [states.DIAPHRAGM]: question(
      states.DIAPHRAGM,
      messages.diaphragm,
      { [YES]: states.DIAPHRAGM_ISSUE, [NO]: states.NO_CAUSE },
      { tooltip: picture("diaphragm", messages.diaphragmPicture) },
    ),
    [states.DIAPHRAGM_ISSUE]: contact(
      states.DIAPHRAGM_ISSUE,
      messages.diaphragmIssue,
      actions.TRACK_DIAPHRAGM_ISSUE,
    ),
    [states.NO_CAUSE]: contact(states.NO_CAUSE, messages.noCause),
    [states.CALIBRATING]: {},
  },
};

/**
 * Without a dispatch, as in the chart's initial context, nothing is tracked and nothing fails. The
 * attributes are left out altogether when no journey is given.
 */
const track = ({ dispatch }: CalibrationContext, event: string, journey?: string) =>
  dispatch?.(
    trackAction(
      SCREEN_NAMES.CALIBRATION_FAIL_TROUBLESHOOT,
      event,
      journey ? { eventAttributes: { journey } } : undefined,
    ),
  );

/**
 * Returns the effect instead of running it, so that the table below can hold one for each cause.
 * They serve as entry actions, so a cause is tracked when its state is reached, before the user
 * picks an answer there.
 */
const trackCause =
  (journey: string): Effect<CalibrationContext> =>
  (context) =>
    track(context, ACTION_EVENTS.SCREEN_VIEW, journey);

/**
 * A path without a host, handed to the live chat as its communityUrl.
 */
const ARTICLE =
  "article/I-have-connected-my-Corvel-Radiator-Valve-and-sent-a-command-but-my-radiators-are-not-heating-up-what-is-happening";

/**
 * The keys must match the names in the constants: "satisfies" makes a missing or misspelt one a
 * type error, while each method keeps its own type.
 */
export const machineActions = {
  START_CALIBRATION(context) {
    track(context, ACTION_EVENTS.CALIBRATE_AGAIN);
    context.startCalibration?.();
  },
  CLOSE_TROUBLESHOOTING(context) {
    track(context, ACTION_EVENTS.CLOSE_TROUBLESHOOTING);
    context.closeTroubleshooting?.();
  },
  // Contacting has no target state, so the question stays behind the chat and the user can open it
  // again from there.
  OPEN_LIVE_CHAT(context) {
    track(context, ACTION_EVENTS.CONTACT_QJ);
    // The default only stands in for an undefined user, so that the button can be looked up even
    // before a user is known.
    const { type, model, user = {}, transcript, runLiveChat } = context;
    // The transcript becomes one line for each pair, question first: two answered questions give
    // two lines, each ending in its answer, such as "Yes". It stays undefined if no answers were
    // noted.
    const chatCase = {
      type,
      model,
      botMessage: "TRV Calibration: Your case is being reviewed by a Corvel helper",
      buttonId: getTroubleshootingButtonId(user) ?? "",
      canTSBeDone: true,
      transcript: transcript?.map((pair) => pair.join(" ")).join("\n"),
    };
    runLiveChat?.(chatCase, { communityUrl: ARTICLE });
  },
  TRACK_HEATING_NOT_ACTIVE: trackCause("Heating not active"),
  TRACK_VALVE_PIN_STUCK: trackCause("Valve pin stuck"),
  TRACK_WRONG_ORIENTATION: trackCause("Wrong Orientation"),
  TRACK_VALVE_HAS_OXIDATION: trackCause("Valve had oxidation"),
  TRACK_DIAPHRAGM_ISSUE: trackCause("Diaphragm issue"),
} satisfies Record<keyof typeof actions, Effect<CalibrationContext>> &
  Implementations<CalibrationContext>["actions"];
