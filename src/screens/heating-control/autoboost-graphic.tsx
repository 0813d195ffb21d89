import { StyleSheet, View } from "react-native";
import { currentBreakpoint } from "@/components/pages/breakpoints";
import { PulsingCircles } from "@/components/status/ripples";
import { devices } from "@/icons/artwork/devices";
import { Canvas } from "@/icons/canvas";
import { type Artwork, drawGlyph } from "@/icons/glyph";
import { size, theme } from "@/theme/theme";

const diameters = { "extra-small": 88, small: 96, "iphone-x": 112, medium: 128, large: 144 };
/** By how much the rings outgrow the badge. */
const GROWTH = 1.1;

interface AutoboostGraphicProps {
  /** Valves have the zone heat now. */
  active: boolean;
  /** Of the thermostat. */
  model?: string;
  isZoneOffline?: boolean;
  animate?: boolean;
}

/** A radiator valve and the thermostat that it boosts. */
export function AutoboostGraphic(props: AutoboostGraphicProps) {
  const { active, model = "", isZoneOffline = false, animate = true } = props;
  const isActive = active && !isZoneOffline;
  const diameter = diameters[currentBreakpoint()];
  const thermostat = model.startsWith("QPX6") ? devices.ThermostatQPX6 : devices.ThermostatQpx3;
  const colour = isZoneOffline ? theme.colors.graphite : theme.colors.slate;
  const pictures: [string, Artwork][] = [
    ["valve", devices.Trv],
    ["thermostat", thermostat],
  ];
  return (
    <PulsingCircles
      containerSize={diameter * GROWTH}
      childrenSize={diameter}
      color={theme.colors.orange}
      animate={active && animate}
    >
      <View style={[styles.badge, { width: diameter, height: diameter }, isActive && styles.activeBadge]}>
        {pictures.map(([name, artwork]) => (
          <View key={name} style={[styles.picture, isActive && styles.activePicture]}>
            <Canvas size={diameter / 4}>{drawGlyph(artwork, { colour, strokeWidth: 1.2 })}</Canvas>
          </View>
        ))}
      </View>
    </PulsingCircles>
  );
}

const { white, chalk, stone, orange } = theme.colors;

const styles = StyleSheet.create({
  badge: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: size.ss2,
    borderWidth: 2,
    borderColor: stone,
    borderRadius: 9999,
    backgroundColor: chalk,
  },
  activeBadge: { borderColor: orange, backgroundColor: white },
  picture: { padding: size.ss2, borderWidth: 2, borderColor: "transparent", borderRadius: size.br2 },
  activePicture: { borderColor: orange },
});
