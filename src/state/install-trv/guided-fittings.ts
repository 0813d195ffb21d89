import { screenIds } from "@/navigation/screen-ids";
import { update } from "@/state/journeys/chart";
import { trackingScreenNames as names } from "@/state/valves/tracking";
import type { Adaptor } from "./actions";
import {
  type Answers,
  backTo,
  type Context,
  INFORM,
  isAnswer,
  noteAnswer,
  type Page,
  to,
} from "./guided-ways";

type Shown = Pick<Page, "screen" | "trackedAs">;
interface Fitting {
  adaptor: Adaptor;
  /** The page on which it is chosen. */
  from: string;
  /** For an adaptor that doesn't come with the valve. */
  notIncluded?: Shown;
  overview: Shown;
  fit: Shown;
}
const notIncluded = screenIds.installTrvAdaptorNotIncluded;
const overview = screenIds.installTrvAdaptorOverview;
const m30Overview = { screen: screenIds.installTrvM30AdaptorOverview, trackedAs: names.INSTALL_ADAPTOR_M30 };

/** The ways to fit a valve. The M30 adaptor has two. */
const fittings = {
  M30: {
    adaptor: "M30",
    from: "ADAPTOR_GUIDE_POSITION",
    overview: m30Overview,
    fit: { screen: screenIds.installTrvFitM30Adaptor, trackedAs: names.INSTALL_ADAPTOR_M30_FIT },
  },
  ANGLED_M30: {
    adaptor: "M30",
    from: "ADAPTOR_GUIDE_FIT",
    overview: m30Overview,
    fit: {
      screen: screenIds.installTrvFitM30AdaptorForAngledSlides,
      trackedAs: names.INSTALL_ADAPTOR_M30_FIT,
    },
  },
  M28: {
    adaptor: "M28",
    from: "ADAPTOR_GUIDE_FIT",
    notIncluded: { screen: notIncluded, trackedAs: names.INSTALL_ADAPTOR_M28_NOT_INCLUDED },
    overview: { screen: overview },
    fit: { screen: screenIds.installTrvFitM28Adaptor, trackedAs: names.INSTALL_ADAPTOR_M28_FIT },
  },
  RA: {
    adaptor: "RA",
    from: "VALVE_SHAPE",
    overview: { screen: overview, trackedAs: names.INSTALL_ADAPTOR_RA },
    fit: { screen: screenIds.installTrvFitRaAdaptor, trackedAs: names.INSTALL_ADAPTOR_RA_FIT },
  },
  GIACOMINI: {
    adaptor: "GIACOMINI",
    from: "VALVE_SHAPE",
    notIncluded: { screen: notIncluded, trackedAs: names.INSTALL_ADAPTOR_GIACOMINI_NOT_INCLUDED },
    overview: { screen: overview },
    fit: {
      screen: screenIds.installTrvFitGiacominiAdaptor,
      trackedAs: names.INSTALL_ADAPTOR_GIACOMINI_M30_FIT,
    },
  },
  CALEFFI: {
    adaptor: "CALEFFI",
    from: "VALVE_SHAPE",
    notIncluded: { screen: notIncluded, trackedAs: names.INSTALL_ADAPTOR_CALEFFI_NOT_INCLUDED },
    overview: { screen: overview },
    fit: { screen: screenIds.installTrvFitCaleffiAdaptor, trackedAs: names.INSTALL_ADAPTOR_CALEFFI_M30_FIT },
  },
} as const satisfies Record<string, Fitting>;
type FittingName = keyof typeof fittings;
export const fittingNames = Object.keys(fittings) as FittingName[];

/** Leads to what the user needs for the radiator, once that is known. */
export const choose = (fitting: FittingName, answer: Answers) => {
  const { adaptor, notIncluded }: Fitting = fittings[fitting];
  return {
    target: notIncluded ? `${fitting}_NOT_INCLUDED` : `${fitting}_OVERVIEW`,
    guard: isAnswer(answer),
    actions: [noteAnswer, update<Context>(() => ({ adaptor, fitting })), "setAdaptor", "navigatePush"],
  };
};

/** From the adaptor to the batteries. */
function toPages(name: FittingName): Record<string, Page> {
  const { from, notIncluded, overview, fit }: Fitting = fittings[name];
  const [NOT_INCLUDED, OVERVIEW, FIT] = [`${name}_NOT_INCLUDED`, `${name}_OVERVIEW`, `FIT_${name}`];
  return {
    ...(notIncluded && {
      [NOT_INCLUDED]: { ...notIncluded, on: { NEXT: to(OVERVIEW), MORE_INFO: INFORM, BACK: backTo(from) } },
    }),
    [OVERVIEW]: { ...overview, on: { NEXT: to(FIT), BACK: backTo(notIncluded ? NOT_INCLUDED : from) } },
    [FIT]: {
      ...fit,
      on: {
        NEXT: to("INSERT_BATTERIES"),
        BACK: backTo(OVERVIEW),
        ...(name === "M28" && { HELP: to("M28_WONT_ATTACH") }),
      },
    },
  };
}
export const fittingPages: Record<string, Page> = Object.assign({}, ...fittingNames.map(toPages));
