import { expect, it } from "vitest";
import { homeDetails, mapHomeUsers, peopleForIds } from "./people";

const details = homeDetails({
  invitations: [
    { invitationId: "pending", recipient: "Ines", accepted: false, revoked: false, expired: false },
    { invitationId: "accepted", recipient: "Olivia", accepted: true },
    { invitationId: "revoked", recipient: "Rob", revoked: true },
    { invitationId: "expired", recipient: "Ed", expired: true },
  ],
  multiUsers: [
    { uuid: "owner", fname: "Olivia", profileUrl: "https://pictures/owner" },
    { uuid: "partner", fname: "Zoe" },
    { uuid: "family", fname: "Adam" },
  ],
  owners: ["owner"],
  secondaryUsers: ["family", "cleaner", "partner"],
  homeUsers: { OWNER: ["owner"], PARTNER: ["partner"], FAMILY: ["family"] },
  userNicknames: { cleaner: "Cleo" },
});

it("lists the people of a home, and who is still to come", () => {
  const { userType, users } = mapHomeUsers({ ...(details as NonNullable<typeof details>), user: "partner" });
  expect(userType).toBe("PARTNER");
  expect(users.map((person) => [person.name, person.userType, person.isPrimary, person.accepted])).toEqual([
    ["Olivia", "OWNER", true, true],
    ["Zoe", "PARTNER", true, true],
    ["Adam", "FAMILY", false, true],
    ["Cleo", "GUEST", false, true],
    ["Ines", "GUEST", false, false],
  ]);
  expect(users.filter(({ isUser }) => isUser).map(({ id }) => id)).toEqual(["partner"]);
  expect(users[0]?.profileUrl).toBe("https://pictures/owner");
});

it("finds people in the order of their ids", () => {
  const people = [{ id: "a" }, { id: "b" }];
  expect(peopleForIds(people, ["b", "x", "a"])).toEqual([{ id: "b" }, { id: "a" }]);
  expect(peopleForIds(people, undefined)).toBeNull();
});
