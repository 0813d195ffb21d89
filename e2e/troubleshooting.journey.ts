/*
 * Goes through the troubleshooting of a heating failure, a flow of water and a faulty charger,
 * from the report of the fault to its end. Each journey first has the simulated home report the
 * fault, then signs in and answers the questions on the page. What comes of it is checked on the
 * page and, for heating and water, also in the node's attributes and in the answers that the
 * home's log has recorded.
 */
import type { Page } from "playwright-core";
import { expect, it } from "vitest";
import type { AnswersRecord } from "@/api/troubleshooting";
import { findFaults } from "./accessibility-faults";
import { home, openPhones, press, see, seeHeading, showList, signIn } from "./phone";

const phone = openPhones();

const FAILURE = "failure_alert_v1.failureStatus";
const LEAK = "liquid_leak_detector_v1.isLeaking";
const CHARGER = "ev_charger_v1.status";

const readValue = async (name: string, type: string, attribute: string) =>
  (await home.node(name, type)).attributes[attribute];

/** What was asked and answered in the last journey that was kept. */
async function keptAnswers(): Promise<string[]> {
  // The log may hold several saved journeys, so the last matching PUT counts. Without one the list
  // is empty, and a question without an answer gives an empty text, which keeps the answers in
  // line with their questions.
  const log = (await home.log()) as { name: string; body?: { answers: AnswersRecord } }[];
  const kept = log.findLast(({ name }) => name.startsWith("PUT /homes/troubleshooting"));
  return kept?.body?.answers.questions.map(({ answer_text = "" }) => answer_text) ?? [];
}

/**
 * Several buttons of the same name can be on the page during a conversation; the last one in page
 * order belongs to the newest question.
 */
const answerButton = (page: Page, name: string) => page.getByRole("button", { name, exact: true }).last();

it("goes through a heating failure by keyboard, with a voice for each new text", async () => {
  const { page } = phone;
  const { id } = await home.node("Downstairs", "HEATING");
  await home.report(id, { [FAILURE]: "FAILURE" });
  await signIn(page);
  await page.getByText("Downstairs").first().click();
  await press(page, /^Heating Alert/, "Go to troubleshooting");
  const spoken = page.locator("[aria-live=polite]");
  await expect.poll(() => spoken.allTextContents()).toContain("Let's find out why.");
  await answerButton(page, "No").waitFor();
  await page.emulateMedia({ reducedMotion: "reduce" });
  expect(await findFaults(page)).toEqual([]);

  await answerButton(page, "No").press("Enter");
  await answerButton(page, "Yes").waitFor();
  await expect.poll(async () => (await spoken.allTextContents()).join()).toContain("Does your boiler show");
  // The next answers follow from the last one.
  await page.keyboard.press("Tab");
  // A single Tab has to reach the new answers. If the focus were lost with the old question, it
  // would start from somewhere else and the Enter below would press the wrong thing.
  expect(await page.evaluate(() => document.activeElement?.textContent)).toBe("Yes");
  await page.keyboard.press("Enter");
  await press(page, "Yes", "No", "I have an engineer", "Done");

  await see(page, "Changes successfully updated.");
  // The first two answers come from the Enter key and the other four from presses, yet all six are
  // recorded alike and in order.
  expect(await keptAnswers()).toEqual(["No", "Yes", "Yes", "No", "I have an engineer", "Done"]);
  await expect.poll(() => readValue("Downstairs", "HEATING", FAILURE)).toBe("ACKNOWLEDGED");
  await page.getByRole("button", { name: /^Heating Alert/ }).waitFor({ state: "detached" });
});

it("finds out about a flow of water, and tells the sensor once it listens", async () => {
  const { page } = phone;
  await page.emulateMedia({ reducedMotion: "reduce" });
  const { id } = await home.node("Leak sensor", "LEAK");
  await home.report(id, { [LEAK]: "HIGH" });
  await signIn(page);
  await showList(page);
  await page.getByText("Leak sensor").first().click();
  await press(page, "Event log tab", /^Constant flow/);
  await see(page, /constant flow/);
  await press(page, "Troubleshoot", "Yes", "Other");
  await page.getByRole("textbox").fill("The pond");
  // Has to be set before the answers are finished, since that is when the sensor is told. With
  // status 400 the sensor keeps its HIGH, which the check after Cancel relies on.
  await home.setFaults({ on: "http", match: "POST /1.0/nodes/leakdetector", status: 400 });
  await press(page, "Done");
  await see(page, "The pond");
  await press(page, "Done", "Cancel");
  expect(await readValue("Leak sensor", "LEAK", LEAK)).toBe("HIGH");

  await home.setFaults();
  // The same conversation goes on after the failure; nothing has to be answered again.
  await press(page, "Done");
  await seeHeading(page, "Leak sensor");
  // Read once, without polling: by the time the heading shows, the sensor must already have taken
  // the new value.
  expect(await readValue("Leak sensor", "LEAK", LEAK)).toBe("USER_INTENDED_USAGE");
  // Done was pressed three times in all but is recorded once, so the failed attempt leaves no
  // trace in the answers.
  expect(await keptAnswers()).toEqual(["Yes", "Other", "The pond", "Done"]);
});

it("helps with a faulty charger until that works again", async () => {
  const { page } = phone;
  await page.emulateMedia({ reducedMotion: "reduce" });
  const { id } = await home.node("Car charger", "EV_CHARGER");
  await home.report(id, { [CHARGER]: "FAULTED" });
  await signIn(page);
  await showList(page);
  await page.getByText("Car charger").first().click();
  await press(page, "Get help", "Troubleshooting", "Get started", "Yes", "Yes", "Done");
  await page.getByRole("progressbar").waitFor();
  // Reported only once the progress bar shows, so the page has to notice the recovery while it
  // waits, without another press.
  await home.report(id, { [CHARGER]: "AVAILABLE" });
  await see(page, "Yay! Your charger works again.");
  await seeHeading(page, "Car charger");
});
