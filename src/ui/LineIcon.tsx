interface LineIconProps {
  /** Drawn on a grid of 24 units. */
  path: string;
  size?: number;
}

/** All icons have one line weight, and the colour of the text around them. */
export const LineIcon = ({ path, size = 24 }: LineIconProps) => (
  <svg
    width={size}
    height={size}
    viewBox="0 0 24 24"
    fill="none"
    stroke="currentColor"
    strokeWidth="1.8"
    strokeLinecap="round"
    strokeLinejoin="round"
    aria-hidden="true"
  >
    <path d={path} />
  </svg>
);
