import { expect, test } from "vitest";
import { HomeClock } from "./home-clock";
import { PhoneLines } from "./phone-lines";
import type { Answer, HomeRequest } from "./router";

const open = (phones: PhoneLines, id: string) => {
  const answer = phones.routes["GET /phone/:id"]?.({ params: { id } } as unknown as HomeRequest) as Answer;
  const line = answer.body as NodeJS.ReadableStream;
  return () => String(line.read() ?? "").match(/"service":"\w+"/g) ?? [];
};

test("tells each phone what is for it, and what it has missed", () => {
  const phones = new PhoneLines(new HomeClock());
  phones.deliver("push", {}, "hall");
  phones.followClock();
  const readKitchen = open(phones, "kitchen");
  expect(readKitchen()).toEqual(['"service":"clock"']);
  const readHall = open(phones, "hall");
  expect(readHall()).toEqual(['"service":"clock"', '"service":"push"']);

  phones.deliver("link", {});
  phones.deliver("push", {}, "kitchen");
  expect(readHall()).toEqual(['"service":"link"']);
  expect(readKitchen()).toEqual(['"service":"push"']);
});
