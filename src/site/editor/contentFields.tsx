/*
 * Wraps the general colour, image and panel controls for the site's page forms.
 * `SectionColorField` chooses suggestions and an opacity, then hands over to
 * `SiteContentColorField`, which decides the form in which a colour is stored.
 * `SitePageOgImageField` builds on `SectionImageField` in the same way. None of them keeps the
 * edited value: each change goes straight to the caller's `onChange`.
 */
import { useMemo } from 'react';
import { ColorField } from '../../ui/fields/ColorField';
import type { Transparency } from '../../ui/fields/readColor';
import { IMAGE_CROP_SPECS } from '../../ui/images/imageCropSlots';
import { ImageUploadField } from '../../ui/images/ImageUploadField';
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';
import { channelsOf, isHexColor, normalizeHexColor } from '../siteColors';
import type { ThemePatch } from '../theme/siteTheme';
import { defaultColorSwatches, heroColorSwatches } from '../theme/themePresets';

/** The fields that the forms of all site pages share. To switch a section on or off, use a plain `CheckField`. */

interface TextProps {
  value: string;
  onChange: (value: string) => void;
  disabled?: boolean;
}

interface ColorProps extends TextProps {
  label: string;
  fallback?: string;
  /** For an overlay on a picture: the opacity with which a picked colour is stored. */
  overlayAlpha?: number;
  hint?: string;
  /**
   * `SectionColorField` replaces these with swatches from the theme.
   */
  suggestions?: readonly string[];
  transparency?: Transparency;
}

/**
 * There are two ways out: `onChange` normalizes hex colours and passes other text on as it is,
 * while `onPick` exists only for overlays and adds the opacity. The type check on `value` turns
 * anything but a text into a blank field.
 */
export function SiteContentColorField({ fallback = '#1a1a1a', overlayAlpha, value, ...field }: ColorProps) {
  // Black with an `overlayAlpha` of 0.55 becomes "rgba(0,0,0,0.55)". Only call this if
  // `overlayAlpha` is set, or the text would contain "undefined".
  const asOverlay = (hex: string) => `rgba(${channelsOf(hex).join(',')},${overlayAlpha})`;
  // Compares with undefined, so that an opacity of 0 still counts as an overlay.
  const isOverlay = overlayAlpha !== undefined;
  return (
    <ColorField
      {...field}
      // Opaque colours are stored with six digits, for all readers of the page.
      onChange={(color) => field.onChange(isHexColor(color) ? normalizeHexColor(color, '') : color)}
      value={typeof value === 'string' ? value : ''}
      standBy={normalizeHexColor(value, normalizeHexColor(fallback, '#000000'))}
      placeholder={isOverlay ? asOverlay('#000000') : fallback}
      clearable={false}
      onPick={isOverlay ? (hex) => field.onChange(asOverlay(hex)) : undefined}
    />
  );
}

/** A colour field that suggests the colours of the site's theme. */
export function SectionColorField({
  theme,
  variant = 'default',
  overlayAlpha,
  ...field
}: ColorProps & { theme?: ThemePatch | null; variant?: 'default' | 'hero' | 'overlay' }) {
  // The hero and overlay variants share the hero swatches. The list is only built again when the
  // theme or the variant changes.
  const suggestions = useMemo(
    () => (variant === 'default' ? defaultColorSwatches : heroColorSwatches)(theme),
    [theme, variant],
  );
  // An explicit opacity wins over the variant: 0.55 stays 0.55, and even 0 is kept. Only an
  // overlay without one gets 0.5, and other variants stay opaque.
  return (
    <SiteContentColorField
      {...field}
      suggestions={suggestions}
      overlayAlpha={overlayAlpha ?? (variant === 'overlay' ? 0.5 : undefined)}
    />
  );
}

/**
 * Callers name a crop by its key in `IMAGE_CROP_SPECS`. Without a key, the upload field gets no
 * crop specification.
 */
export const SectionImageField = ({
  cropSpec,
  ...field
}: TextProps & { label: string; hint?: string; cropSpec?: keyof typeof IMAGE_CROP_SPECS }) => (
  <ImageUploadField {...field} cropSpec={cropSpec && IMAGE_CROP_SPECS[cropSpec]} />
);

/**
 * An empty value is a valid choice here, so the subtitle explains which picture applies instead of
 * asking for one.
 */
export const SitePageOgImageField = ({ pageLabel, ...field }: TextProps & { pageLabel: string }) => (
  <AdminCollapsiblePanel
    title="🔗 Anteprima quando si condivide il link di questa pagina"
    subtitle={
      field.value
        ? 'Immagine scelta per questa pagina: vale solo per il suo link.'
        : 'Nessuna immagine per questa pagina: vale quella del locale (Sito → SEO & Visibilità).'
    }
    count={1}
    countAriaLabel="1 campo nell'anteprima social della pagina"
  >
    <div className="stack">
      <SectionImageField
        {...field}
        label="Immagine dell'anteprima social di questa pagina (1200×630)"
        cropSpec="ogShare"
        hint={`Compare quando qualcuno incolla su WhatsApp, Facebook o Telegram il link della pagina «${pageLabel}» — non quello della home. Orizzontale, 1200×630 px, soggetto al centro: i bordi vengono ritagliati.`}
      />
      <p className="help">
        <strong>Lasciarla vuota è la scelta normale.</strong> Senza, il link di questa pagina usa l'immagine
        che vale per tutto il locale (Sito → SEO & Visibilità), poi la copertina della home, poi il logo.
      </p>
    </div>
  </AdminCollapsiblePanel>
);

export interface SectionReworkAi {
  onRework: () => void;
  /** True while any AI request of the editor is running, not only this section's. */
  loading: boolean;
  /**
   * Not shown by the button: `ReworkedText` displays it below.
   */
  error: string;
}

/**
 * Renders nothing without `rework`, so forms can pass a section's optional entry unchecked.
 */
export const SectionReworkButton = ({ rework }: { rework?: SectionReworkAi }) =>
  rework && (
    <button
      type="button"
      className="button button--line button--small"
      disabled={rework.loading}
      onClick={rework.onRework}
    >
      {rework.loading ? '⏳ …' : '✨ Rielabora con AI'}
    </button>
  );
