import { expect, it } from "vitest";
import { loadConfig } from "@/state/config/actions";
import { createTestStore } from "@/state/nodes/test-store";
import * as actions from "./actions";
import { formatCandidate } from "./format-candidate";
import { connectDiagnostics, diagnosticsAction } from "./report";
import * as selectors from "./selectors";

it.each([
  [
    "candidate:1 1 udp 100 192.0.2.10 9 typ srflx raddr 10.0.0.2 rport 7",
    "udp 192.0.2.10:9 type: srflx raddr: 10.0.0.2:7",
  ],
  [
    "candidate:1 1 tcp 100 2001:db8::1 9 typ host tcptype active",
    "tcp [2001:db8::1]:9 type: host tcptype: active ",
  ],
  ["candidate:1 1 udp 100 192.0.2.10 9 typ relay raddr 0.0.0.0 rport 0", "udp 192.0.2.10:9 type: relay "],
  ["", ""],
])("writes the way %s for people", (candidate, line) => {
  expect(formatCandidate(candidate)).toBe(line);
});

it("hears of a session only where diagnostics are switched on, and begins anew with each", () => {
  const { dispatch, getState } = createTestStore();
  dispatch(connectDiagnostics());
  dispatch(actions.toggleStats());
  diagnosticsAction(actions.setError({ error: "Unheard" }));
  expect([selectors.getError(getState()), selectors.showDiagnostics(getState())]).toEqual(["", false]);

  dispatch(loadConfig({ config: { features: { cameraWebrtcDiagnostics: true } } }));
  diagnosticsAction(actions.setNativeIceState({ status: "checking" }));
  diagnosticsAction(actions.addLocalIceCandidate({ candidate: "candidate:1 1 udp 1 192.0.2.1 9 typ host" }));
  diagnosticsAction(actions.addLocalIceCandidate({ candidate: null }));
  expect(selectors.showDiagnostics(getState())).toBe(true);
  expect(selectors.getSignallingStatus(getState())).toBe("Local ICE candidate sent");
  expect(selectors.getLocalIceCandidates(getState())).toEqual([
    "udp 192.0.2.1:9 type: host ",
    "--- end of local candidates ---",
  ]);

  diagnosticsAction(actions.clearDiagnostics());
  expect(selectors.getLocalIceCandidates(getState())).toEqual([]);
  expect(selectors.getNativeIceState(getState())).toBe("checking");
  expect(selectors.areStatsVisible(getState())).toBe(true);
});
