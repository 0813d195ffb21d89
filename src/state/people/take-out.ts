import { removeHeld } from "@/api/held";
import { removeUser } from "@/api/home-service";
import { fetchPeople, type HomeOfUser } from "./read-people";

/** Ends somebody's access to a home. */
export const takeOut = (home: HomeOfUser, userId: string) =>
  removeHeld(
    () => removeUser(home.userId, home.homeId, userId),
    async () => !(await fetchPeople(home)).some(({ id }) => id === userId),
  );
