/** The houses of the village, from the back row to the front: left edge, top, width and wall colour. */
const HOUSES = [
  [566, 62, 30, 'cream'],
  [626, 50, 32, 'rose'],
  [536, 92, 32, 'ochre'],
  [574, 88, 36, 'clay'],
  [640, 82, 34, 'cream'],
  [506, 120, 32, 'rose'],
  [546, 122, 34, 'cream'],
  [606, 112, 38, 'ochre'],
] as const;

/**
 * A village by the sea, with more sea on the left in wide windows. The style sheet sets the time of day: dusk for
 * places to eat, night for places to sleep, and noon for the beach.
 */
export function CoastScene() {
  return (
    <svg className="bk-scene" viewBox="0 0 680 200" preserveAspectRatio="xMaxYMax slice" aria-hidden="true">
      <circle className="bk-scene__sun" cx="486" cy="92" r="26" />
      <path className="bk-scene__far" d="M250 156c50-6 70-22 112-20s56 14 110 8v12z" />
      <path className="bk-scene__hill" d="M462 160c30-14 44-56 88-76s80-38 130-34v110z" />
      <path className="bk-scene__cream" d="M602 36h16v80h-16z" />
      <path className="bk-scene__roof" d="M599 37l11-17 11 17z" />
      <path className="bk-scene__window" d="M607 54v-7a3 3 0 0 1 6 0v7z" />
      {HOUSES.map(([x, y, width, wall]) => (
        <g key={x} transform={`translate(${x} ${y})`}>
          <rect className={`bk-scene__${wall}`} width={width} height="42" />
          <path className="bk-scene__roof" d={`M-3 1l${width / 2 + 3}-11 ${width / 2 + 3} 11z`} />
          <path className="bk-scene__window" d={`M7 8h5v8H7zM${width - 12} 8h5v8h-5zM7 23h5v8H7z`} />
        </g>
      ))}
      <path
        className="bk-scene__tree"
        d="M494 158c-9-12-5-32 0-46 5 14 9 34 0 46zM593 160c-9-12-5-30 0-42 5 12 9 30 0 42zM662 160c-11-14-6-38 0-54 6 16 11 40 0 54z"
      />
      <path className="bk-scene__sea" d="M-400 156h1080v44H-400z" />
      <path
        className="bk-scene__waves"
        d="M-350 168h44M-210 172h26M-110 165h36M30 166h36M120 172h22M196 164h44M300 171h26M458 164h52M472 171h26M580 168h34"
      />
      <path className="bk-scene__cream" d="M410 154v-36l22 36zM407 154v-26l-14 26z" />
      <path className="bk-scene__roof" d="M390 157h44l-7 8h-30z" />
    </svg>
  );
}
