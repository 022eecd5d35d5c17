/** The symbol of the AI assistant: a speech bubble with a sparkle. */
export function AssistantMark({ size = 20 }: { size?: number }) {
  // `size` scales the 24-unit drawing with its outline: at 20, the 1.7 stroke is about 1.4 pixels
  // wide. Both shapes take the surrounding text colour. Screen readers skip the mark, so a button
  // showing only this needs its own label.
  return (
    <svg width={size} height={size} viewBox="0 0 24 24" fill="none" aria-hidden="true">
      <path
        d="M6.5 3.4h11a3.4 3.4 0 0 1 3.4 3.4v7.4a3.4 3.4 0 0 1-3.4 3.4h-7.2l-4.9 3.3v-3.5a3.4 3.4 0 0 1-2.3-3.2V6.8a3.4 3.4 0 0 1 3.4-3.4Z"
        stroke="currentColor"
        strokeWidth="1.7"
        strokeLinecap="round"
        strokeLinejoin="round"
      />
      <path
        d="M10.6 5.8c.5 2.6 1.5 3.6 4.1 4.1-2.6.5-3.6 1.5-4.1 4.1-.5-2.6-1.5-3.6-4.1-4.1 2.6-.5 3.6-1.5 4.1-4.1ZM16 11.3c.25 1.3.75 1.8 2.1 2.1-1.35.3-1.85.8-2.1 2.1-.25-1.3-.75-1.8-2.1-2.1 1.35-.3 1.85-.8 2.1-2.1Z"
        fill="currentColor"
      />
    </svg>
  );
}
