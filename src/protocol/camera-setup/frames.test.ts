import { describe, expect, it } from "vitest";
import { toBytes, toHex } from "./bytes";
import { build, buildACK, checksum, encodeGetDeviceInfo, encodeSetWiFi } from "./commands";
import { dataIsACK, get, getWiFiNetwork, parseDeviceInfo, stripHeader } from "./replies";

const bytes = (...values: number[]) => Uint8Array.from(values);

it("frames a command, and acknowledges a chunk with its header", () => {
  const frame = build(0x10, toBytes("AB"));
  expect(toHex(frame, " ")).toBe("ff 00 93 03 10 41 42");
  expect(toHex(buildACK(frame), " ")).toBe("aa 55 28");
  expect(toHex(build(0x13), " ")).toBe("ff 00 13 01 13");
  expect(checksum([0xff, 0x02])).toBe(1);
});

it("ends each text of a payload with a character that nobody can type", () => {
  const credentials = encodeGetDeviceInfo({ pairUser: "a", pairPassword: "b" });
  expect(toHex(credentials.subarray(5), " ")).toBe("61 1f 62 1f");
  expect(toHex(encodeSetWiFi("é", "").subarray(5), " ")).toBe("c3 a9 1f 1f");
});

it("sends no command whose length the frame can't tell", () => {
  expect(build(1, new Uint8Array(254))).toHaveLength(259);
  expect(() => build(1, new Uint8Array(255))).toThrow(RangeError);
});

it("tells acknowledgements and headers by their first bytes", () => {
  expect(
    [bytes(0xaa, 0x55, 9), bytes(0xaa, 0x55, 9, 9), bytes(0xaa, 0x56, 9), undefined].map(dataIsACK),
  ).toEqual([true, false, false, false]);
  expect(get(bytes(0xff, 0, 1, 2))).toBeUndefined();
  expect(get(bytes(0xff, 0, 1, 2, 3))).toEqual({ checksum: 1, totalLength: 2, command: 3 });
  expect([...stripHeader(bytes(1, 0, 1, 2, 3))]).toEqual([1, 0, 1, 2, 3]);
});

describe("a network", () => {
  const item = (index: number, security: number, strength: number, name: string) =>
    getWiFiNetwork(Uint8Array.from([index, security, strength, ...toBytes(name)]));

  it("keeps its name as it is", () => {
    expect(item(30, 2, 100, " Home ")).toEqual({
      index: 30,
      secure: true,
      signalStrength: 100,
      ssid: " Home ",
    });
    expect(item(0, 0, 0, "Café")).toMatchObject({ secure: false, ssid: "Café" });
  });

  it.each<[number, number, number, string]>([
    [31, 1, 50, "Home"],
    [1, 3, 50, "Home"],
    [1, 1, 101, "Home"],
    [1, 1, 50, "   "],
    [1, 1, 50, ""],
  ])("with %i, %i, %i and %j is none", (...values) => {
    expect(item(...values)).toBeUndefined();
  });
});

it("reads what a camera tells of itself, also when the end is missing", () => {
  const payload = new Uint8Array(87);
  payload.set(toBytes("uuid\0of it"), 0);
  payload.set(toBytes("serial"), 40);
  payload.set(toBytes("3.4.1"), 56);
  const uuid = "uuid\0of it";
  expect(parseDeviceInfo(payload)).toEqual({ uuid, serialNumber: "serial", firmwareVersion: "3.4.1" });
  expect(parseDeviceInfo(payload.subarray(0, 50))).toEqual({
    uuid,
    serialNumber: "serial",
    firmwareVersion: "",
  });
  expect(parseDeviceInfo(new Uint8Array())).toBeUndefined();
});
