import { theme } from "@/theme/theme";
import { Canvas } from "./canvas";

const { white } = theme.colors;

/** The purple tag of what is still being tried out. It has a size of its own. */
export const BetaSticker = () => (
  <Canvas width={47} height={22} viewBox="0 0 47 22" label="Beta">
    <rect width={47} height={22} rx={6} fill="#8936FF" />
    <path
      d="M8 6v10h3.2a2.7 2.7 0 0 0 0-5.4H8M8 6h2.7a2.3 2.3 0 0 1 0 4.6M22.5 6h-5v10h5M17.5 10.8h4.3M25 6h6.4M28.2 6v10M32.8 16l3.7-10 3.7 10M34 13h5"
      fill="none"
      stroke={white}
      strokeWidth={1.7}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Canvas>
);
