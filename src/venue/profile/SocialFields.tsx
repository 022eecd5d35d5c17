/*
 * Renders one address field for each social network, then the switch and the position for the
 * icons on the venue's website. The fields are generated from a table, which the read-only profile
 * uses as well, so both list the same networks in the same order. The props ask only for the short
 * profile; a full profile form can be passed too, since it contains all of those fields.
 */
import { CheckField, DropdownField } from '../../ui/fields/Field';
import { WebAddressField } from '../../ui/fields/WebAddressField';
import { Options } from '../../ui/fields/Options';
import { SOCIAL_POSITION_MENU_NOTE, SOCIAL_POSITION_OPTIONS } from '../socialPositions';
import type { ProfileFields, ShortProfile } from './profileModel';
import '../../styles/venue/venue-profile.css';

/**
 * The const assertion keeps each field name as a literal type. That lets TypeScript check
 * form[field] and errors[field] against the profile, where a plain string would be refused. Each
 * field must name a text field of the short profile. The icon is path data drawn in a 24 by 24
 * view box, so a new one has to fit that square.
 */
export const NETWORKS = [
  {
    field: 'socialFacebookUrl',
    name: 'Facebook',
    example: 'https://www.facebook.com/tuolocale',
    icon: 'M17 3h-2.5A4.5 4.5 0 0 0 10 7.5V21M7 11h9',
  },
  {
    field: 'socialInstagramUrl',
    name: 'Instagram',
    example: 'https://www.instagram.com/tuolocale',
    icon: 'M8 3h8a5 5 0 0 1 5 5v8a5 5 0 0 1-5 5H8a5 5 0 0 1-5-5V8a5 5 0 0 1 5-5Zm4 5a4 4 0 1 0 0 8 4 4 0 0 0 0-8Zm5-1h0',
  },
  {
    field: 'socialTiktokUrl',
    name: 'TikTok',
    example: 'https://www.tiktok.com/@tuolocale',
    icon: 'M9 12a4.5 4.5 0 1 0 4.5 4.5V3c.5 3.5 2.5 5.5 6 6',
  },
] as const;

/** The venue's social media pages, and where its website shows their icons. */
export function SocialFields({
  form,
  change,
  errors,
  iconsHint,
}: ProfileFields<ShortProfile> & { iconsHint: string }) {
  // The computed key lets one handler serve every network: typing in the Instagram field calls
  // change with socialInstagramUrl alone. Switching the icons off only disables the position
  // dropdown. The chosen position stays in the form, is still sent with a save, and is there again
  // when the icons are switched back on.
  return (
    <>
      <div className="form-grid">
        {NETWORKS.map(({ field, name, example, icon }) => (
          <WebAddressField
            key={field}
            label={
              <>
                <svg className="venue-social__icon" viewBox="0 0 24 24" aria-hidden="true">
                  <path d={icon} />
                </svg>
                {name}
              </>
            }
            placeholder={example}
            error={errors?.[field]}
            value={form[field]}
            onChange={(address) => change({ [field]: address })}
          />
        ))}
      </div>
      <div>
        <CheckField
          label="Mostra icone social sul sito"
          hint={iconsHint}
          checked={form.socialShowInHeader}
          onChange={(socialShowInHeader) => change({ socialShowInHeader })}
        />
      </div>
      <DropdownField
        label="Posizione delle icone"
        hint={SOCIAL_POSITION_MENU_NOTE}
        disabled={!form.socialShowInHeader}
        value={form.socialPosition}
        onChange={(chosen) => change({ socialPosition: chosen })}
      >
        <Options of={SOCIAL_POSITION_OPTIONS} />
      </DropdownField>
    </>
  );
}
