interface OrderChimeNote {
  /** In hertz. */
  freq: number;
  /** Seconds after the start of the chime. */
  start: number;
  dur: number;
}

export interface OrderChime {
  notes: OrderChimeNote[];
  /** At 1, a note peaks at 0.35 of the device's maximum. Values up to about 2.8 play without distortion. */
  volume: number;
}

export const ORDER_CHIMES = {
  default: {
    notes: [
      { freq: 880, start: 0, dur: 0.16 },
      { freq: 1320, start: 0.14, dur: 0.22 },
    ],
    volume: 0.6,
  },
  /** For the phone app's kitchen screen. The web page, which cooks see on tablets, plays `default`, a third quieter. */
  kitchen: {
    notes: [
      { freq: 523, start: 0, dur: 0.22 },
      { freq: 784, start: 0.2, dur: 0.3 },
      { freq: 1046, start: 0.46, dur: 0.34 },
    ],
    volume: 0.9,
  },
  /** For waiters' phones in the dining room. */
  discreet: { notes: [{ freq: 988, start: 0, dur: 0.12 }], volume: 0.3 },
} satisfies Record<string, OrderChime>;

let context: AudioContext | undefined;

/** Returns the page's only audio context, or undefined if the device has no sound. */
function orderAudioContext(): AudioContext | undefined {
  try {
    return (context ??= new AudioContext());
  } catch {
    return undefined;
  }
}

interface WaitingChime {
  chime: OrderChime;
  since: number;
  wasUnlocked: boolean;
}

/** Chimes that came while the audio was suspended. They have no nodes yet: a suspended context never frees them. */
let waiting: WaitingChime[] = [];

/** A chime that is older than this isn't played any more. */
const LATEST_MS = 2_000;
const isDue = ({ since }: WaitingChime) => Date.now() - since < LATEST_MS;
/** Longer than any chime, with a margin for slow devices. */
const LONGEST_MS = 3_000;

/** True if the device allows this page to play sound, so that a chime can wake the audio without a touch. */
let isUnlocked = false;
/** False after a chime came too late because the unlocked audio didn't wake. From then on, the audio stays awake. */
let wakesByItself = true;

function wakeAudio(): void {
  const audio = orderAudioContext();
  if (!audio) return;
  // A context that is created during a touch is running from the start, and must be suspended later, too.
  if (audio.state === 'running') return playWaiting();
  isUnlocked = false;
  audio.resume().then(playWaiting, () => undefined);
}

function playWaiting(): void {
  isUnlocked = true;
  const due = waiting.filter(isDue);
  if (due.length === 0 && waiting.some(({ wasUnlocked }) => wasUnlocked)) wakesByItself = false;
  waiting = [];
  for (const { chime } of due) if (context) sound(context, chime);
  rest();
}

let soundsUntil = 0;
let resting: ReturnType<typeof setTimeout> | undefined;

/** Suspends the audio between chimes: even silent, it uses as much of a phone's power as the rest of the page. */
function rest(): void {
  clearTimeout(resting);
  if (!wakesByItself) return;
  // Browsers keep only the last 32 bits of a delay, so a very negative one would turn into weeks.
  const left = Math.max(0, soundsUntil - Date.now());
  resting = setTimeout(() => void context?.suspend().catch(() => undefined), left);
}

/**
 * Unlocks the sound at the first touch: devices stay silent until then, and again after a phone call. Call it early,
 * so that the first order already rings. Returns a function that stops listening.
 */
export function unlockOrderAudio(): () => void {
  const listening = new AbortController();
  // To unlock the sound, browsers accept a touch only at its click, but a mouse already at its press.
  const unlock = () => isUnlocked || wakeAudio();
  for (const gesture of ['pointerdown', 'click', 'keydown']) {
    window.addEventListener(gesture, unlock, { capture: true, signal: listening.signal });
  }
  document.addEventListener('visibilitychange', () => (isUnlocked = false), { signal: listening.signal });
  return () => listening.abort();
}

/** Plays a chime. Missing fields come from the default one. Does nothing if the device has no sound. */
export function playOrderChime(chime: Partial<OrderChime> = {}): void {
  const whole = { ...ORDER_CHIMES.default, ...chime };
  const audio = orderAudioContext();
  if (audio?.state === 'running') return sound(audio, whole);
  waiting = [...waiting.filter(isDue), { chime: whole, since: Date.now(), wasUnlocked: isUnlocked }];
  wakeAudio();
}

function sound(audio: AudioContext, { notes, volume }: OrderChime): void {
  soundsUntil = Date.now() + LONGEST_MS;
  rest();
  try {
    const master = audio.createGain();
    master.gain.value = volume;
    master.connect(audio.destination);
    for (const note of notes) playNote(audio, master, note);
  } catch {
    // Even without a sound, the order is on the screen.
  }
}

function playNote(audio: AudioContext, master: GainNode, { freq, start, dur }: OrderChimeNote): void {
  const from = audio.currentTime + start;
  const tone = audio.createOscillator();
  const envelope = audio.createGain();
  tone.type = 'sine';
  tone.frequency.value = freq;
  envelope.gain.setValueAtTime(0.0001, from);
  envelope.gain.exponentialRampToValueAtTime(0.35, from + 0.02);
  envelope.gain.exponentialRampToValueAtTime(0.0001, from + dur);
  tone.connect(envelope).connect(master);
  tone.start(from);
  tone.stop(from + dur + 0.02);
}
