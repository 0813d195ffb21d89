import type { AccountData } from "@/api/account-data";
import { fetchAccountData } from "@/api/account-data";
import { answerOf, dataOf, type Place } from "@/api/held";
import { UnansweredError } from "@/api/request";

type Setting<Value> = Pick<Place<Value>, "name" | "known" | "write"> & {
  pick: (account: AccountData) => Value | undefined;
};

/** One thing that the account keeps of its user. All of them are read together, and each is changed by itself. */
export const accountPlace = <Value>({ pick, ...place }: Setting<Value>): Place<Value> => ({
  ...place,
  read: () =>
    answerOf(async () => {
      const held = pick(await dataOf(fetchAccountData("", { user: true })));
      if (held === undefined) throw new UnansweredError("The account can't be read");
      return held;
    }),
});
