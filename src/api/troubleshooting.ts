import { homeEndpointUrl, platformFetch } from "./home-service";
import { handleApi } from "./request";
import { filledText, listOf, record, type Shape, text, withDefault } from "./shapes";

/** A whole number or a text. */
export type Identity = string | number;
const identity: Shape<Identity> = (value) =>
  typeof value === "number" || typeof value === "string" ? value : undefined;

/** What a user can answer at a step. */
export interface JourneyAnswer {
  answer: string;
  /** The id of the step that it leads to. */
  step?: Identity;
  /** What taking it does. */
  action?: string;
  trackingId?: string;
}

export interface JourneyStep {
  id?: Identity;
  text?: string;
  /** Further texts. */
  question?: string[];
  tooltip?: string;
  /** Missing where nothing can be answered. */
  next?: JourneyAnswer[];
}

/** Questions and answers that help with a fault, as the platform keeps them. */
export interface JourneyDocument {
  steps: JourneyStep[];
  version?: Identity;
}

const line: Shape<string> = (value) => record({ text: filledText })(value)?.text ?? text(value);
const answer: Shape<JourneyAnswer> = record(
  { answer: withDefault(text, "") },
  { step: identity, action: filledText, trackingId: filledText },
);
const step: Shape<JourneyStep> = record(
  {},
  { id: identity, text, question: listOf(line), tooltip: text, next: listOf(answer) },
);
const document = record({ steps: listOf(step) }, { version: identity });

/** Without its first step a journey can't begin. */
export const readJourney: Shape<JourneyDocument> = (body) => {
  const journey = document(body);
  return journey?.steps.some(({ id }) => String(id) === "1") ? journey : undefined;
};

const FOLDER = "troubleshooting/";

/** The token of the session goes along, and some paths come from alerts. Nothing else of the service is reached. */
function fetchBelow(path: string, init?: RequestInit): Promise<Response> {
  const { href } = new URL(homeEndpointUrl(path));
  if (path.includes("..") || !href.startsWith(new URL(homeEndpointUrl(FOLDER)).href)) {
    throw new Error("This is no journey");
  }
  return platformFetch(path, init);
}

export const getTroubleshootingByPath = handleApi<[{ path: string }], JourneyDocument>(
  async ({ path }) => fetchBelow(path),
  { read: readJourney },
);

interface JourneyAddress {
  url: string;
  /** Ends with a slash, unless it is empty. */
  version: string;
  locale?: string;
}

export const getTroubleshooting = handleApi<[JourneyAddress], JourneyDocument>(
  async ({ url, version, locale = "en_gb" }) =>
    fetchBelow(`${FOLDER}${version}journey/${locale}/${url.toLowerCase()}`),
  { read: readJourney },
);

/** What a user was asked, and has answered. */
export interface AnsweredQuestion {
  question_id?: Identity;
  /** As ISO 8601, like all times here. */
  presented_at?: string;
  question_text?: string;
  answer_text?: string;
}

/** How a journey went. It is kept with the event that it was about. */
export interface AnswersRecord {
  language: string;
  version?: Identity;
  type: string;
  uuid: string;
  event_id: string;
  event_time?: string;
  questions: AnsweredQuestion[];
}

interface CompletedJourney {
  /** The first word of its name. */
  kind: string;
  deviceId: string;
  eventId: string;
}

const toCompleted = ({ kind, deviceId, eventId }: CompletedJourney) =>
  `${FOLDER}completed/${encodeURIComponent(`${kind}_${deviceId}_event_${eventId}`)}`;

export const sendTroubleshootingAnswers = handleApi<
  [CompletedJourney & { answers: AnswersRecord }],
  Response
>(
  async ({ answers, ...journey }) =>
    fetchBelow(toCompleted(journey), { method: "PUT", body: JSON.stringify({ answers }) }),
  { parseBody: false },
);

const question: Shape<AnsweredQuestion> = record(
  {},
  { question_id: identity, presented_at: text, question_text: text, answer_text: text },
);
export const getTroubleshootingAnswers = handleApi<
  [CompletedJourney],
  { answers: { questions: AnsweredQuestion[] } }
>(async (journey) => fetchBelow(toCompleted(journey)), {
  read: record({ answers: record({ questions: listOf(question) }) }),
});
