/*
 * Runs `addCaseSaga` against a test home and checks the request that goes out.
 */
import { expect, it } from "vitest";
import { addSalesForceCase } from "@/state/customer-system/actions";
import { openTestHome } from "@/state/nodes/test-store";
import { addCaseSaga } from "./workflows";

it("sends the desk what a caller has tried", async () => {
  const store = await openTestHome();
  const supportCase = {
    subject: "Hub offline",
    transcript: "No light",
    deviceType: "hub",
    deviceModel: "TAVIK2",
  };
  await store.runWorkflow(addCaseSaga, addSalesForceCase(supportCase));
  // The payload must arrive as the body unchanged, and the pattern leaves the start of the address
  // open.
  expect(store.platform.answer).toHaveBeenCalledWith(
    expect.stringMatching(/^POST .*support\/cases$/),
    supportCase,
  );
});
