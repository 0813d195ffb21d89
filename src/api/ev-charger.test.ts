import { expect, it } from "vitest";
import * as service from "./ev-charger";
import { connect } from "./test-service";

it.each<[send: () => Promise<unknown>, request: string, body?: object]>([
  [() => service.getChargingHistory("c1", 5, "7"), "GET evcharger/history/c1?from=&to=7"],
  [() => service.getChargingHistory("c1"), "GET evcharger/history/c1?from=&to="],
  [
    () => service.getTransactionsDetail("c1"),
    "GET evcharger/transaction/c1?mergedTransactionIds=&transactionType=HOME",
  ],
  [
    () => service.registerCharger("EH123456", "1234"),
    "POST evcharger/register",
    { homeId: "h1", physicalChargerId: "EH123456", pin: "1234" },
  ],
  [
    () => service.putAuthoriseCharge("c1", "v1", "PRIVATE"),
    "POST evcharger/securecharging/authorize",
    { chargerUuid: "c1", vehicleData: { id: "v1", vehicleType: "PRIVATE" } },
  ],
  [
    () =>
      service.postSchedule("c1", {
        type: "MANUAL",
        startSeconds: 3600,
        endSeconds: 7200,
        mondaySeconds: 900,
        everyDay: false,
      }),
    "POST evcharger/schedule/c1",
    { type: "MANUAL", startSeconds: 3600, endSeconds: 7200, mondaySeconds: 900, everyDay: false },
  ],
])("asks the charger's service as it expects it (%#)", async (send, request, body) => {
  const sent = connect(location.origin);
  await send();
  const [address = "", init] = sent.mock.calls[0] ?? [];
  const path = address.replace(`${location.origin}/oneCorvel:url/`, "");
  expect(`${init?.method} ${path}`).toBe(request);
  expect(init?.body).toBe(JSON.stringify(body));
});

it("takes an empty answer for a failure", async () => {
  connect(location.origin).mockResolvedValue(new Response(""));
  const [data, error] = await service.postEnforceCharging("c1");
  expect(data).toBeNull();
  expect(error).toBeInstanceOf(Error);
});
