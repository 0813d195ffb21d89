import { type AccountHome, fetchAccountData } from "@/api/account-data";
import { dataOf } from "@/api/held";
import { UnansweredError } from "@/api/request";

/** The homes of the account as the platform has them now, for whoever can't wait for the store. */
export async function fetchHomes(): Promise<AccountHome[]> {
  const { homes } = await dataOf(fetchAccountData("", { homes: true }));
  if (!homes) throw new UnansweredError("The homes of the account can't be read");
  return homes.homes;
}
