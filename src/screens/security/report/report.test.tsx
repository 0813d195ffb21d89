import type { Action } from "@reduxjs/toolkit";
import { act, fireEvent, render, screen } from "@testing-library/react";
import type { ComponentProps } from "react";
import { Provider } from "react-redux";
import { expect, it, vi } from "vitest";
import { renderInHome } from "@/components/test-home";
import type { ReportAlarmEvent } from "@/nodes/alarm/report";
import { nodeClassType } from "@/nodes/features";
import { reported, testHome } from "@/nodes/test-home";
import type { PlaybackPlayer } from "@/parts/cameras/playback-player";
import * as orientation from "@/phone/orientation";
import { openPlayback } from "@/state/cameras/actions";
import { getCurrentPlaybackEventId } from "@/state/cameras/selectors";
import { cameraNode } from "@/state/cameras/test-camera";
import { loadConfig } from "@/state/config/actions";
import { openTestHome } from "@/state/nodes/test-store";
import {
  loadReportPage,
  receivedAlarm,
  receivedReport,
  reportCameraEventsLoaded,
} from "@/state/security/actions";
import { CameraMedia } from "./camera-media";
import { NotifiedPeople } from "./notified-people";
import { ReportDetail } from "./report-detail";
import { ReportHeader } from "./report-header";
import { SecurityReportEvent } from "./security-report-event";

let player: ComponentProps<typeof PlaybackPlayer>;
vi.mock("@/parts/cameras/playback-player", () => ({
  PlaybackPlayer(props: typeof player) {
    player = props;
    return null;
  },
}));

const START = new Date(2024, 6, 1, 18, 30).getTime();

it.each([
  ["a finished alarm", {}, true, "Alarm report01/07/2024", true],
  ["one whose recordings can't be kept", {}, false, "Alarm report01/07/2024", false],
  ["one that isn't known", { onDownload: undefined }, true, "Alarm report01/07/2024", false],
  ["a running alarm", { ongoing: true }, true, "Your alarm is going off", false],
  ["a call for help", { ongoing: true, isInSOS: true }, true, "SOS alarm", false],
  ["nothing over a picture that fills the screen", { isFullScreen: true }, true, "", false],
])("heads the page with %s", (_, own, securityReportDownloadAll, text, canDownload) => {
  const props = { ongoing: false, topMargin: 0, start: START, isFullScreen: false, isInSOS: false };
  const store = renderInHome(<ReportHeader {...props} onDownload={vi.fn()} {...own} />);
  act(() => void store.dispatch(loadConfig({ config: { features: { securityReportDownloadAll } } })));
  expect(document.body.textContent).toBe(text);
  expect(screen.queryByRole("button", { name: "Download all recordings" }) !== null).toBe(canDownload);
});

const event = (eventType: string, end?: number): ReportAlarmEvent => ({
  ...{
    productId: "door",
    name: "Back door",
    timestamp: START,
    eventType,
    nodeType: "",
    hardwareIdentifier: "",
  },
  ...(end !== undefined && { end: START + end }),
});
it.each([
  [event("CONTACT_OPEN", 65_000), true, "Back doorOpen for 1m 5s"],
  [event("CONTACT_OPEN"), true, "Back door - openStill open"],
  [event("CONTACT_OPEN"), false, "Back door - open"],
  [event("MOTION_STARTED"), true, "Back doorMotion now"],
  [event("MOTION_STARTED"), false, "Back doorMotion"],
  [event("GLASS_BREAK"), false, "Glass breakAlexa Guard"],
  [event("SOMETHING_NEW"), false, "Back door"],
])("tells of %j", (given, isAlarmOngoing, text) => {
  renderInHome(
    <SecurityReportEvent event={given} timezone="Europe/London" isAlarmOngoing={isAlarmOngoing} />,
  );
  expect(document.body.textContent?.replace(/\d\d:\d\d$/, "")).toBe(text);
});

it("names who was told, once that is known", () => {
  const store = renderInHome(<NotifiedPeople securityCycleId="cycle" />);
  expect(document.body.textContent).toBe("");
  const notifiedPeople = ["Ann", "Ben", "Cleo"].map((name) => ({ name, profileUrl: "" }));
  act(() => void store.dispatch(receivedAlarm({ securityCycleId: "cycle", notifiedPeople })));
  expect(screen.getByText("Ann, Ben, Cleo")).toBeTruthy();
});

it("says that an alarm couldn't be read, and reads it when asked to", async () => {
  const store = await openTestHome();
  const dispatch = vi.spyOn(store, "dispatch");
  const reads = () => dispatch.mock.calls.map(([action]) => action as Action).filter(loadReportPage.match);
  render(
    <Provider store={store}>
      <ReportDetail start={START} />
    </Provider>,
  );
  expect(screen.queryByText("Try again")).toBeNull();
  act(() => reads()[0]?.payload.finished());
  fireEvent.click(screen.getByText("Try again"));
  const report = { type: "report", mode: "away", timestamp: START, end: START + 1 } as const;
  act(() => void store.dispatch(receivedReport(report)));
  expect([reads().length, screen.queryByText("Try again")]).toEqual([2, null]);
  expect(screen.getByText("Your devices haven't noticed anything.")).toBeTruthy();
});

it("skips from one camera to the next, and leaves nothing playing nor the screen turned", async () => {
  const values = {
    "device_management_v1.productType": "CORVEL_CAMERA",
    "physical_device_v1.hardwareIdentifier": "other-serial",
    "physical_device_v1.presence": "PRESENT",
  };
  const other = { id: "garden", nodeType: nodeClassType("camera"), featureAttributes: reported(values) };
  const store = await openTestHome([...testHome(), cameraNode, other]);
  const recorded = (cameraId: string, startTimestamp: number) => ({
    ...{ eventId: `of ${cameraId}`, cameraId, startTimestamp, recordingState: "COMPLETE" as const },
  });
  const events = [recorded("serial", 100), recorded("other-serial", 200)];
  store.dispatch(reportCameraEventsLoaded({ start: START, events }));
  store.dispatch(openPlayback({ id: "porch", eventId: "of serial" }));
  const lock = vi.spyOn(orientation, "lockOrientation").mockReturnValue();
  const setPlayback = vi.fn();
  const playback = { eventId: "of serial", cameraId: "serial", deviceId: "porch" };
  const page = (chosen: typeof playback, isFullScreen: boolean) => (
    <Provider store={store}>
      <CameraMedia
        {...{ start: START, playback: chosen, setPlayback, isFullScreen }}
        setIsFullscreen={() => {}}
      />
    </Provider>
  );
  const { rerender, unmount } = render(page(playback, false));
  act(() => {
    player.onLoad(60);
    player.onBuffer(false);
  });
  fireEvent.click(screen.getByRole("button", { name: "Next event" }));
  const next = { eventId: "of other-serial", cameraId: "other-serial", deviceId: "garden" };
  expect(setPlayback).toHaveBeenCalledWith(next);
  rerender(page(next, true));
  const playing = () => ["porch", "garden"].map((id) => getCurrentPlaybackEventId(store.getState(), { id }));
  expect([player.cameraId, player.eventId, playing()]).toEqual([
    "other-serial",
    "of other-serial",
    [undefined, "of other-serial"],
  ]);
  unmount();
  expect([playing(), lock.mock.lastCall]).toEqual([[undefined, undefined], ["portrait"]]);
});
