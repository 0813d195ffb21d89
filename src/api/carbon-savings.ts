import { handleApi, impatientFetch } from "./request";
import { refuseUnsafe } from "./safe-address";
import { getSetting, sessionHeader } from "./session-access";
import { decimal, filledText, listOf, record, type Shape, tableOf, text } from "./shapes";

// How much carbon has stayed out of the air because a home, and all others like it, heat less.

/** Everything is told for each plan by itself. */
const PLAN = "WARM_WISE";
type OfPlan<T> = { [PLAN]?: T };

interface SavingsOf {
  /** In pence. */
  gbpp?: number;
  kgco2e?: number;
  /** How much of some everyday thing the carbon stands for. */
  equivalencies?: Record<string, number>;
}
/** Of an everyday thing. "$saving" stands for its amount. */
export interface EquivalenceTexts {
  summary?: string;
  desc?: string;
}

export interface CarbonSavings {
  savings?: OfPlan<{ personal?: SavingsOf; community?: SavingsOf }>;
  /** The everyday things to show, in order. */
  display?: OfPlan<{ personal?: string[]; community?: string[] }>;
  i18n?: OfPlan<{ en?: Record<string, EquivalenceTexts> }>;
}

const ofPlan = <T>(shape: Shape<T>) => record({}, { [PLAN]: shape }) as Shape<OfPlan<T>>;
const savingsOf = record({}, { gbpp: decimal, kgco2e: decimal, equivalencies: tableOf(decimal) });
const names = listOf(filledText);
const carbonSavings: Shape<CarbonSavings> = record(
  {},
  {
    savings: ofPlan(record({}, { personal: savingsOf, community: savingsOf })),
    display: ofPlan(record({}, { personal: names, community: names })),
    i18n: ofPlan(record({}, { en: tableOf(record({}, { summary: text, desc: text })) })),
  },
);

/** The service says nothing at all of a home that has saved nothing. */
async function readEmpty(response: Response): Promise<Response> {
  const isEmpty = response.ok && ["", "null"].includes((await response.clone().text()).trim());
  return isEmpty ? new Response("{}") : response;
}

export const fetchCarbonSavings = handleApi<[{ homeId: string }], CarbonSavings>(
  async ({ homeId }) => {
    const address = `${getSetting("oneCorvel:url")}carbon-savings/home/${encodeURIComponent(homeId)}`;
    refuseUnsafe(address);
    const headers = { "x-api-key": getSetting("oneCorvel:apiKey"), ...sessionHeader() };
    return readEmpty(await impatientFetch(address, { headers }));
  },
  { read: carbonSavings },
);
