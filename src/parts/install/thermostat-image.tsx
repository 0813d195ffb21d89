import { Canvas } from "@/icons/canvas";
import { findArtwork } from "@/parts/device-settings/device-picture";

const UNITED_KINGDOM = ["thermostat-qpx3", "receiver-zdw2"];

/** What is sold in a country. In North America, thermostat and receiver are one. */
const devices: Readonly<Partial<Record<string, string[]>>> = {
  GB: UNITED_KINGDOM,
  FR: ["thermostat-qpx6", "receiver-zdw1"],
  IT: ["thermostat-qpx6", "receiver-zdw2"],
  CA: ["thermostat-qpx5"],
  US: ["thermostat-qpx5"],
};

/** The new thermostat of a country, with its receiver. */
export function getThermostatImage(countryCode = "") {
  const names = devices[countryCode] ?? UNITED_KINGDOM;
  const width = names.length * 120;
  return (
    <Canvas width={width} height={120} viewBox={`0 0 ${width} 120`}>
      {names.map((name, place) => (
        <g key={name} transform={`translate(${place * 120})`}>
          {findArtwork(name)}
        </g>
      ))}
    </Canvas>
  );
}
