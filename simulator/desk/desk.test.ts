/*
 * Plays both sides of the support desk over HTTP: phones that launch chats and talk, and the agent
 * who answers through the control requests. Each test starts a home of its own, where one agent is
 * free at first.
 */
import { expect, it, onTestFinished } from "vitest";
import { startSimulatedHome } from "../server";
import { createToken } from "../tokens";

async function openHome() {
  const server = await startSimulatedHome({ port: 0 });
  onTestFinished(() => server.close());
  const ask = async (path: string, body?: object) => {
    const response = await fetch(`http://localhost:${server.port}${path}`, {
      method: body ? "POST" : "GET",
      headers: { Authorization: `Bearer ${createToken("id", { sub: "user-owner" })}` },
      body: JSON.stringify(body),
    });
    // Puts the status beside the fields of the body, so one result serves for checks of both.
    return { status: response.status, ...(await response.json()) };
  };
  const chat = (phone: string, content: object) => ask(`/phone/${phone}`, { service: "chat", content });
  /** Answers what ends the phone's app. */
  const startPhone = async (phone: string) => {
    const app = new AbortController();
    // The request resolves once the headers are there, while its body stays open as the line of
    // the phone. Aborting it is how a test kills the app.
    const line = await fetch(`http://localhost:${server.port}/phone/${phone}`, { signal: app.signal });
    // A line that nobody holds on to is closed with the next clean-up of the memory.
    onTestFinished(() => line.body?.cancel().catch(() => undefined));
    return () => app.abort();
  };
  return { ask, chat, startPhone };
}

it("has each free agent talk with one customer, until one of them ends it", async () => {
  const { ask, chat, startPhone } = await openHome();
  const killHall = await startPhone("hall");
  await startPhone("kitchen");
  const form = { subject: "Plug" };
  const { chatId } = await chat("hall", { type: "launch", form });
  // The only agent is taken by the hall, so the kitchen gets an answer without a `chatId` instead
  // of an error.
  expect((await chat("kitchen", { type: "launch" })).chatId).toBeUndefined();
  await chat("hall", { type: "say", chatId, text: "Hello" });
  await ask(`/control/desk/${chatId}`, { text: "Good morning" });
  expect((await ask("/control/desk")).chats).toMatchObject([
    { form, messages: [{ text: "Hello" }, { isOfAgent: true, text: "Good morning" }] },
  ]);

  await chat("hall", { type: "end", chatId });
  // The phone has ended the chat, so the agent can no longer write in it.
  expect((await ask(`/control/desk/${chatId}`, { text: "Are you there?" })).status).toBe(404);
  expect((await chat("hall", { type: "launch" })).chatId).toBeTruthy();
  // The hall has just launched a second chat, which holds the agent. Killing the app leaves it
  // without an end from the phone.
  killHall();
  // The server notices a broken line only after a moment, so the launch is repeated until the
  // agent is free.
  await expect.poll(async () => (await chat("kitchen", { type: "launch" })).chatId).toBeTruthy();
  await ask("/control/desk", { agents: 0 });
  // With no agents nobody gets a new chat, however many are open.
  expect((await chat("hall", { type: "launch" })).chatId).toBeUndefined();
});

it("keeps what a caller has tried", async () => {
  const { ask } = await openHome();
  // A case needs a subject. This refused one must not turn up in the list below.
  expect((await ask("/homes/support/cases", { transcript: "No light" })).status).toBe(400);
  await ask("/homes/support/cases", { subject: "Hub offline", transcript: "No light" });
  expect((await ask("/control/desk")).cases).toEqual([
    { userId: "user-owner", subject: "Hub offline", transcript: "No light" },
  ]);
});
