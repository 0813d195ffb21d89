import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { getQAProps } from "@/components/accessibility/qa-mode";
import { Canvas } from "@/icons/canvas";
import type { MessageDescriptor } from "@/texts/messages";
import { theme } from "@/theme/theme";
import { dashboardMessages } from "../messages";
import { Container, IconWrapper, INDICATOR_RADIUS, OfflineText, StyledText } from "./round-cell";

interface CellBorderProps {
  isVisible: boolean;
  radius: number;
  alternateColor?: boolean;
  /** By how much the ring is drawn in. */
  offset?: number;
}

/** The ring of a cell that is offline. */
export function CellBorder({ isVisible, radius, alternateColor = false, offset = 0 }: CellBorderProps) {
  if (!isVisible) return null;
  const side = 2 * radius + 2;
  const colour = alternateColor ? theme.colors.white : theme.colors.slate;
  return (
    <View style={styles.border}>
      <Canvas size={side} viewBox={`0 0 ${side} ${side}`}>
        <circle cx={radius} cy={radius} r={radius - offset - 1} fill="none" stroke={colour} strokeWidth={2} />
      </Canvas>
    </View>
  );
}

interface NameProps {
  isOnline: boolean;
  radius: number;
  /** By which tests know the cell. */
  name: string;
  children: string | MessageDescriptor;
}

export const Name = ({ isOnline, radius, name, children }: NameProps) => (
  <StyledText
    {...(name && getQAProps(`dashboard.${name} ${isOnline ? "online" : "offline"}`))}
    online={isOnline}
    radius={radius}
    numberOfLines={1}
  >
    {children}
  </StyledText>
);

interface ActiveIndicatorProps {
  active: boolean;
  cellIndex: number;
  name: string;
}

/** Half a disc at the foot of the cell, orange while the product is active and empty while it isn't. */
export const ActiveIndicator = ({ active, cellIndex, name }: ActiveIndicatorProps) => (
  <View
    {...getQAProps(`dashboard.${name}-${active ? "on" : "off"}-${cellIndex}`)}
    style={[styles.indicator, active && styles.active]}
  />
);

/** Where a cell lies and how large it is. */
export interface CellPlace {
  radius: number;
  cellIndex: number;
}

interface RoundCellProps extends CellPlace {
  online: boolean;
  icon: ReactNode;
  name: string;
  /** The name as it is shown. */
  text?: string | MessageDescriptor;
  /** Without it, the cell has no indicator. */
  active?: boolean;
  offlineText?: MessageDescriptor;
  /** What an online product tells besides. */
  children?: ReactNode;
}

/** The face of a product: icon and name, and at the foot what it does, or that it is offline. */
export function RoundCell(props: RoundCellProps) {
  const { online, icon, name, text = name, active, radius, cellIndex, children } = props;
  return (
    <>
      <CellBorder isVisible={!online} radius={radius} />
      <Container radius={radius} online={online} isOpenBelow={online && active === false}>
        <IconWrapper>{icon}</IconWrapper>
        <Name isOnline={online} radius={radius} name={name}>
          {text}
        </Name>
        {online ? (
          <>
            {active !== undefined && <ActiveIndicator name={name} cellIndex={cellIndex} active={active} />}
            {children}
          </>
        ) : (
          <OfflineText {...getQAProps("dashboard", name, "offline")}>
            {props.offlineText ?? dashboardMessages.offline}
          </OfflineText>
        )}
      </Container>
    </>
  );
}

const styles = StyleSheet.create({
  border: { position: "absolute", top: 0, left: 0, zIndex: 10, pointerEvents: "none" },
  indicator: {
    position: "absolute",
    bottom: -INDICATOR_RADIUS,
    width: 2 * INDICATOR_RADIUS,
    height: 2 * INDICATOR_RADIUS,
    borderRadius: INDICATOR_RADIUS,
  },
  active: { backgroundColor: theme.colors.orange },
});
