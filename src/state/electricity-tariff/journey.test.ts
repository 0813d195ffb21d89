import { expect, it, vi } from "vitest";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { Run } from "@/state/journeys/run-chart";
import { evTariffEntryMachine, initialContext, type TariffContext, tariffEntry } from "./journey";

type Step = [event: string, state: string, entries?: object];

/** What the service of the home's tariffs answers. */
function start(context: Partial<TariffContext>, ...answers: boolean[]) {
  const save = vi.fn(async () => {
    if (!answers.shift()) throw new Error("Refused");
  });
  const chart = { ...evTariffEntryMachine, context: { ...initialContext, ...context } };
  const run = new Run(chart, { services: { PUT_TARIFF: save } });
  run.start();
  return run;
}

const toKind: Step[] = [
  ["NEXT", "SUPPLIER_ENTRY"],
  ["NEXT", "TARIFF_ENTRY", { supplier: "A" }],
];

it.each<[kind: string, steps: Step[]]>([
  [
    "one price",
    [
      ["SINGLE_RATE", "SINGLE_PRICE"],
      ["NEXT", "EXPIRY_DATE", { peakOrSinglePrice: "24.5" }],
      ["BACK", "SINGLE_PRICE"],
      ["NEXT", "EXPIRY_DATE"],
      ["NEXT", "TARIFF_SUMMARY"],
      ["BACK", "EXPIRY_DATE"],
      ["NEXT", "TARIFF_SUMMARY"],
      ["NEXT", "PUT_TARIFF"],
    ],
  ],
  [
    "two prices",
    [
      ["MULTI_RATE", "PEAK_PRICE"],
      ["NEXT", "OFF_PEAK_PRICE"],
      ["NEXT", "OFF_PEAK_WHEN"],
      ["NEXT", "EXPIRY_DATE"],
      ["NEXT", "MULTI_RATE_SUMMARY"],
      ["OFFPEAK", "CHANGE_OFF_PEAK_PRICE"],
      ["NEXT", "CHANGE_OFF_PEAK_WHEN"],
      ["NEXT", "MULTI_RATE_SUMMARY"],
      ["PEAK", "CHANGE_PEAK_PRICE"],
      ["BACK", "MULTI_RATE_SUMMARY"],
      ["NEXT", "SYNC_TO_SCHEDULE_CONFIRMATION"],
      ["NEXT", "PUT_TARIFF"],
    ],
  ],
  [
    "a price that changes all the time",
    [
      ["AGILE_RATE", "AGILE_TARIFF"],
      ["BACK", "TARIFF_ENTRY"],
      ["AGILE_RATE", "AGILE_TARIFF"],
      ["NEXT", "PUT_TARIFF"],
    ],
  ],
])("leads through a tariff with %s, and saves it at the second try", async (_, steps) => {
  const run = start({}, false, true);
  for (const [event, state, entries] of [...toKind, ...steps]) {
    run.send(event, entries);
    expect(run.getState().value).toMatch(new RegExp(`^${state}`));
  }
  await vi.waitFor(() => expect(run.getState().value).toBe("ERROR"));
  run.send("RETRY");
  await vi.waitFor(() => expect(run.getState().value).toBe("COMPLETE"));
  expect(run.getState().context.supplier).toBe("A");
  run.send("NEXT");
  expect(run.getState().isDone).toBe(true);
});

it("begins with the supplier where the tariff is known, and ends before it", () => {
  const run = start({ skipLanding: true });
  run.send("NEXT_WITHOUT_NAVIGATION");
  expect(run.getState().value).toBe("SUPPLIER_ENTRY.ON_FIRST_PAGE");
  run.send("NEXT", { supplier: "A" });
  run.send("BACK");
  expect(run.getState().value).toBe("SUPPLIER_ENTRY.ON_FIRST_PAGE");
  run.send("BACK");
  expect(run.getState().isDone).toBe(true);
});

it.each([
  [{ isOnboarding: true }, "push", screenIds.evChargerNotifications],
  [{}, "pop", screenIds.evmcTariffConfig],
] as const)("with %o, leads out by a %s of %s", (context, command, screen) => {
  const go = vi.spyOn(corvelNavigate, command).mockResolvedValue();
  tariffEntry.create(context);
  tariffEntry.send("BACK");
  expect(go.mock.lastCall?.[0]).toBe(screen);
  // It is over, and hears nothing more.
  tariffEntry.send("NEXT");
  expect(go).toHaveBeenCalledOnce();
});
