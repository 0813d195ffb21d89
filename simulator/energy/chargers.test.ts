/*
 * Tests of when a car charger charges, what it records and what it tells. plugIn builds a home
 * with its own chargers service, stops the clock in the evening and hands out helpers; a test then
 * sets the charger through its routes, plugs the car in and moves the time. The expected times
 * rest on one figure: a full charge is 36 kWh at 7.2 kW, which takes five hours.
 */
import { expect, it } from "vitest";
import type { Tariff } from "@/api/energy-tariffs";
import type { ChargingTransaction } from "@/api/ev-charger";
import { attributesOf } from "../attributes";
import { SimulatedHome } from "../simulated-home";
import { carChargers } from "./chargers";

const EVENING = "2024-07-01T20:00:00+01:00";
const readyBy = { everyDay: true, readyBySeconds: 7 * 3600 };
/**
 * Start and duration are minutes of the day: 1410 is 23:30 and 420 minutes later it is 06:30,
 * which is minute 390, where the other rate takes over until 23:30.
 */
const offPeak: Tariff = {
  energyType: "ELECTRICITY",
  tariffType: "MULTI",
  unitRates: [
    { name: "OFF_PEAK", rate: "07.5", start: 1410, duration: 420 },
    { name: "PEAK", rate: "30.1", start: 390, duration: 1020 },
  ],
};

/**
 * Without a tariff the chargers find none for the home, as for one whose prices are unknown.
 */
function plugIn(tariff?: Tariff) {
  const home = new SimulatedHome();
  const moveTo = (time: string) => {
    home.clock.set({ now: Date.parse(time), speed: 0 });
    // This closure names chargers before it is declared, which works because moveTo is first
    // called further down.
    chargers.live();
  };
  const chargers = carChargers(home, () => tariff);
  const account = home.accounts.find(({ homes }) => homes["elm-road"] === "OWNER");
  const charger = home.graph.get("car-charger");
  if (!account || !charger) throw new Error("The home has no charger");
  // Calls the handler directly, without a router. The charger's id goes into both params and body,
  // since some routes look for it in one and some in the other.
  const ask = (route: string, body?: object) =>
    chargers.session[route]?.(account, {
      params: { id: charger.id, homeId: "elm-road" },
      query: new URLSearchParams(),
      headers: {},
      body: { chargerUuid: charger.id, ...body },
    });
  // The charger's own state begins when it is first asked for, so the clock has to be at 20:00
  // before that.
  moveTo(EVENING);
  const read = (name: string) => attributesOf(charger)[`ev_charger_v1.${name}`];
  return {
    home,
    charger,
    ask,
    moveTo,
    read,
    plug: () => home.change(charger, { "ev_charger_v1.plugged": true }),
  };
}

// The times lie around the start and at the end of a charge. By hand it starts at 23:00, as 82,800
// seconds are 23 hours; the cheapest hours start at 23:30; to be ready at 07:00 it must start five
// hours earlier, at 02:00.
it.each<[mode: string, schedule: object, isSmart: boolean, waits: string, charges: string, full: string]>([
  [
    "between two times, over midnight",
    { type: "MANUAL", startSeconds: 82_800, endSeconds: 25_200 },
    false,
    "22:59",
    "23:01",
    "04:01",
  ],
  ["in the cheapest hours", { type: "ECO" }, false, "23:29", "23:31", "04:31"],
  ["so that it is ready in time", { type: "OPTIMISATION", ...readyBy }, true, "01:59", "02:01", "07:00"],
])("charges a car %s", (_, schedule, isSmart, waits, charges, full) => {
  const { ask, plug, moveTo, read } = plugIn(offPeak);
  ask("PUT /account/evcharger/smartcharging/:id", { enabled: isSmart });
  ask("POST /account/evcharger/schedule/:id", schedule);
  plug();
  // Hours after 12 belong to the first evening, the others to the next morning. Comparing text is
  // enough because the hours have two digits: "22:59" is on the 1st, "04:01" on the 2nd.
  const at = (time: string) => moveTo(`2024-07-0${time > "12" ? 1 : 2}T${time}:00+01:00`);
  at(waits);
  expect(read("totalEnergy")).toBe(0);
  expect(read("status")).toBe(isSmart ? "OPTIMISED" : "SCHEDULED");
  at(charges);
  expect(read("status")).toBe("CHARGING");
  at(full);
  // 36 kWh at 3.5 miles each are 126 miles.
  expect([read("status"), read("totalEnergy"), read("milesAdded")]).toEqual(["COMPLETED", 36, 126]);
});

it("keeps each charge at the prices of its time, and whose car it was", () => {
  const { ask, plug, moveTo } = plugIn(offPeak);
  ask("POST /account/evcharger/schedule/:id", { type: "MANUAL", startSeconds: 82_800, endSeconds: 25_200 });
  plug();
  moveTo("2024-07-02T08:00:00+01:00");
  const readNewest = () => {
    const { transactionDataList } = ask("GET /account/evcharger/history/:id") as {
      transactionDataList: ChargingTransaction[];
    };
    return transactionDataList[0];
  };
  const newest = readNewest();
  // The half hour from 23:00 to 23:30 takes 3.6 kWh at 30.1, which makes 1.08 after division by
  // 100; the other 32.4 kWh at 7.5 make 2.43. The end is 04:00, when the car was full, not 08:00,
  // when somebody looked.
  expect(newest).toMatchObject({
    startTime: Date.parse("2024-07-01T23:00:00+01:00"),
    endTime: Date.parse("2024-07-02T04:00:00+01:00"),
    totalKWhEnergy: 36,
    rates: [
      { type: "PEAK", kwhEnergy: 3.6, cost: 1.08 },
      { type: "OFF_PEAK", kwhEnergy: 32.4, cost: 2.43 },
    ],
    vehicleData: { vehicleType: "PRIVATE" },
  });
  const { mergedTransactionIds } = newest ?? {};
  const vehicleData = { id: "company-car" };
  // Only the id of the vehicle is sent; its type must come from the charger's own list.
  ask("PUT /account/evcharger/transaction/:id", { mergedTransactionIds, vehicleData });
  expect(readNewest()?.vehicleData?.vehicleType).toBe("COMMERCIAL");
});

it("waits for an approval, charges at once, and pauses at the end of its hours", () => {
  const { ask, plug, moveTo, read } = plugIn();
  ask("PUT /account/evcharger/securecharging/:id", { enabled: true });
  ask("POST /account/evcharger/schedule/:id", { type: "MANUAL", startSeconds: 72_000, endSeconds: 75_600 });
  plug();
  moveTo("2024-07-01T20:30:00+01:00");
  // 20:30 lies within the hours from 20:00 to 21:00, so only the missing approval holds the charge
  // back.
  expect([read("status"), read("totalEnergy")]).toEqual(["READY", 0]);
  ask("POST /account/evcharger/securecharging/authorize", { vehicleData: { id: "family-car" } });
  moveTo("2024-07-01T22:00:00+01:00");
  // Approved at 20:30, it charges until 21:00: half an hour at 7.2 kW is 3.6 kWh.
  expect([read("status"), read("totalEnergy")]).toEqual(["WAITING_TO_RESUME", 3.6]);
  ask("POST /account/evcharger/charge");
  expect(read("status")).toBe("CHARGING");
});

it("moves the time by which the car is ready", () => {
  const { ask, plug, moveTo, read } = plugIn();
  ask("PUT /account/evcharger/smartcharging/:id", { enabled: true });
  ask("POST /account/evcharger/schedule/:id", { type: "OPTIMISATION", ...readyBy });
  plug();
  expect(read("readyByTime")).toBe(7 * 3600);
  ask("POST /account/evcharger/optimisation/:id/override", { newReadyBySeconds: 10 * 3600 });
  expect(read("readyByTime")).toBe(10 * 3600);
  // Ready by 10:00 means a start at 05:00, so at 04:30 it still waits; with the old time it would
  // have charged since 02:00.
  moveTo("2024-07-02T04:30:00+01:00");
  expect(read("status")).toBe("OPTIMISED");
});
