import type { ComponentProps } from "react";
import { Alert } from "@/components/alert/alert";
import { ResponsiveContainer } from "@/components/responsive/responsive-container";
import { Screen } from "@/components/screen/screen";

/** A full page under its title. */
export const PageWrapper = ({ children, ...header }: ComponentProps<typeof Screen>) => (
  <Screen backIcon="BACK" hideSettings a11yFocusOnTitle contentAlignment="stretch" {...header}>
    <Alert />
    <ResponsiveContainer tabletHeight="85%">{children}</ResponsiveContainer>
  </Screen>
);
