import { expect, it, vi } from "vitest";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { returnToChecklist } from "./return-to-checklist";

it.each([
  ["the checklist", screenIds.heatingOnboarding],
  ["the page of a tariff that was missing", screenIds.hctGasTariffInfo],
  ["the costs that lacked it", screenIds.heatingCostTracker],
  ["the dashboard, after a link", undefined],
])("leads back to %s", (_, start) => {
  vi.spyOn(corvelNavigate, "screenIdStack", "get").mockReturnValue(
    [screenIds.postAuth, start, screenIds.addGasTariffInfo].filter((id) => id !== undefined),
  );
  const popTo = vi.spyOn(corvelNavigate, "popTo").mockResolvedValue();
  const popToRoot = vi.spyOn(corvelNavigate, "popToRoot").mockResolvedValue();
  returnToChecklist();
  expect([popTo.mock.calls, popToRoot.mock.calls]).toEqual(start ? [[[start]], []] : [[], [[]]]);
});
