import { beforeEach, expect, it, vi } from "vitest";
import * as service from "@/api/carbon-savings";
import { switchHome } from "@/state/homes/actions";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import { getCarbonSavingsData } from "./actions";
import { getAreSavingsKnown, getCommunitySavings, getIsLoadingData, getPersonalSavings } from "./selectors";
import { carbonSavingsSagas } from "./workflows";

const homes = [
  { id: "home", name: "Home" },
  { id: "other", name: "Other" },
];

const answer: service.CarbonSavings = {
  savings: {
    WARM_WISE: {
      personal: { gbpp: 12_345, kgco2e: 12.5, equivalencies: { TREES: 2.49, CARS: 41.6, BINS: 7 } },
    },
  },
  display: { WARM_WISE: { personal: ["CARS", "FLIGHTS", "TREES"] } },
  i18n: { WARM_WISE: { en: { CARS: { summary: "$saving cars", desc: "Off the road" } } } },
};
const nothing = { gbpp: 0, kgco2e: 0, iconList: [] };

let store: TestStore;
let answers: ((savings: service.CarbonSavings | Error) => void)[];
beforeEach(async () => {
  answers = [];
  vi.spyOn(service, "fetchCarbonSavings").mockImplementation(
    () =>
      new Promise((resolve) => {
        answers.push((savings) =>
          resolve(savings instanceof Error ? [null, savings] : [savings, null, new Response()]),
        );
      }),
  );
  store = await openTestHome();
  store.dispatch(receiveNodesSuccess({ homes: { homes } }));
  void store.runWorkflow(startWatcherLists, [carbonSavingsSagas]);
});

const read = <T>(selector: (state: ReturnType<TestStore["getState"]>) => T) => selector(store.getState());
const ask = () => store.dispatch(getCarbonSavingsData());
const settled = () => vi.waitFor(() => expect(read(getIsLoadingData)).toBe(false));

it("tells what was saved and what that stands for, and keeps it when a later read fails", async () => {
  expect(read(getPersonalSavings)).toEqual(nothing);
  ask();
  expect(read(getIsLoadingData)).toBe(true);
  answers[0]?.(answer);
  await settled();
  const saved = {
    gbpp: 123,
    kgco2e: 13,
    iconList: [
      { equivalence: "CARS", text: { summary: "$saving cars", desc: "Off the road" }, savings: 42 },
      { equivalence: "FLIGHTS", text: undefined, savings: 0 },
      { equivalence: "TREES", text: undefined, savings: 2 },
    ],
  };
  expect(read(getPersonalSavings)).toEqual(saved);
  expect(read(getCommunitySavings)).toEqual(nothing);
  ask();
  answers[1]?.(new Error("500"));
  await settled();
  expect(read(getPersonalSavings)).toEqual(saved);
  ask();
  answers[2]?.({});
  await settled();
  expect(read(getPersonalSavings)).toEqual(nothing);
});

it("knows of no savings until the service has answered, if only that there are none", async () => {
  for (const [place, reply] of [new Error("500"), {}].entries()) {
    ask();
    answers[place]?.(reply);
    await settled();
    expect(read(getAreSavingsKnown)).toBe(place === 1);
  }
});

it("waits for the later of two answers, and for none in a home that was left", async () => {
  ask();
  ask();
  answers[0]?.({});
  await new Promise((resolve) => setTimeout(resolve));
  expect(read(getIsLoadingData)).toBe(true);

  store.dispatch(switchHome({ homeId: "other" }));
  ask();
  answers[2]?.(answer);
  await settled();
  store.dispatch(switchHome({ homeId: "home" }));
  expect(read(getIsLoadingData)).toBe(false);
  expect(read(getPersonalSavings)).toEqual(nothing);
});
