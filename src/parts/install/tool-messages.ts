import { defineMessages } from "@/texts/messages";

/** What is needed to screw something to a wall, and who else could do it. */
export const toolMessages = defineMessages({
  toolsTitle: { id: "install-security.tools.title", defaultMessage: "Tools you'll need" },
  toolsWarning: {
    id: "install-security.tools.warning",
    defaultMessage: "Always take care with tools, and follow the instructions that came with them.",
  },
  screwdriver: { id: "install-security.tools.screwdriver", defaultMessage: "Phillips screwdriver" },
  flatScrewdriver: { id: "install-security.tools.flat-screwdriver", defaultMessage: "Flat screwdriver" },
  drill: { id: "install-security.tools.drill-bits", defaultMessage: "Drill bits" },
  powerDrill: { id: "install-security.tools.power-drill", defaultMessage: "Power drill" },
  pencilMarker: { id: "install-security.tools.marker", defaultMessage: "Pencil or marker" },
  spiritLevel: { id: "install-security.tools.spirit-level", defaultMessage: "Spirit level" },
  ladder: { id: "install-security.tools.ladder", defaultMessage: "Ladder" },
  next: { id: "install-security.tools.next", defaultMessage: "Next" },
  proInstaller: {
    id: "install-security.tools.pro-installer",
    defaultMessage: "Find a professional installer",
  },
});
