/** A smiling cook who waves. The moving parts are groups of their own, which the style sheet animates. */
export function AnonymousNoteMascot() {
  // The drawing is hidden from screen readers, so the button or text around it must carry the
  // meaning. Later shapes cover earlier ones, so the order matters: the jacket hides the tops of
  // the legs, and the hat, which reaches down to y = 44 at its sides, covers the head, which
  // starts at 57 − 21 = 36. Arm and hat are nested in the body and move with it, while the shadow
  // and the sparkles stay outside and keep still. The feet end at 140 plus a round cap of 4.5,
  // which sets them on the shadow's centre at 144.
  return (
    <svg className="mascot" viewBox="0 0 132 150" aria-hidden="true" focusable="false">
      <ellipse className="mascot__shadow" cx="66" cy="144" rx="32" ry="5" fill="#000" opacity="0.16" />

      <g className="mascot__body">
        <path d="M54 122v18M78 122v18" stroke="#3d4741" strokeWidth="9" strokeLinecap="round" />
        <path d="M38 96c0-14 12-22 28-22s28 8 28 22v28c0 5-4 8-9 8H47c-5 0-9-3-9-8z" fill="#fffdf8" />
        <path d="M48 82h36v44c0 4-3 6-7 6H55c-4 0-7-2-7-6z" fill="#2b6a47" />
        <path d="M57 104h18v10a5 5 0 0 1-5 5h-8a5 5 0 0 1-5-5z" fill="#1e5035" />
        <path
          d="M40 96c-8 6-11 14-9 24"
          stroke="#fffdf8"
          strokeWidth="10"
          strokeLinecap="round"
          fill="none"
        />
        <circle cx="31" cy="121" r="6" fill="#f0bd95" />

        <g className="mascot__arm">
          <path
            d="M91 94c9-4 14-13 15-24"
            stroke="#fffdf8"
            strokeWidth="10"
            strokeLinecap="round"
            fill="none"
          />
          <circle cx="106" cy="67" r="6.5" fill="#f0bd95" />
        </g>

        <circle cx="66" cy="57" r="21" fill="#f0bd95" />
        <circle cx="58" cy="56" r="2.6" fill="#1e231f" />
        <circle cx="74" cy="56" r="2.6" fill="#1e231f" />
        <path d="M57 64c4 6 14 6 18 0" stroke="#1e231f" strokeWidth="2.6" strokeLinecap="round" fill="none" />
        <circle cx="51" cy="63" r="3.4" fill="#e58f72" opacity="0.6" />
        <circle cx="81" cy="63" r="3.4" fill="#e58f72" opacity="0.6" />

        <g className="mascot__hat">
          <path
            d="M47 44V30c-9-1-11-15 0-17 3-9 15-10 19-4 5-6 17-4 19 4 11 2 9 16 0 17v14c-10 4-28 4-38 0z"
            fill="#fffdf8"
            stroke="#d9d3c5"
            strokeWidth="1.6"
          />
          <path d="M47 38c10 4 28 4 38 0" stroke="#d9d3c5" strokeWidth="1.6" fill="none" />
        </g>
      </g>

      <path
        className="mascot__sparkle"
        d="M30 14l2.4 6 6 2.4-6 2.4-2.4 6-2.4-6-6-2.4 6-2.4z"
        fill="#d9a21b"
      />
      <path
        className="mascot__sparkle"
        d="M104 22l1.8 4.4 4.4 1.8-4.4 1.8-1.8 4.4-1.8-4.4-4.4-1.8 4.4-1.8z"
        fill="#d9a21b"
      />
    </svg>
  );
}
