/*
 * Lists the menus as tiles, creates new ones and edits the chosen one in a sheet. One query feeds
 * the header count, the tiles and the sheet, so a refresh after a write updates them together. A
 * tap on a tile and a finished creation take the same path: both set the open id, and the sheet's
 * menu is then looked up in the list. Inside the sheet, saving the form and switching the menu are
 * separate writes, and their busy and error states are merged so that neither can start from the
 * sheet while the other runs.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { useNavigate } from 'react-router';
import { hapticFeedback } from '../../core/native/haptics';
import { nextDisplayOrder } from '../../menu/categories/categoriesModel';
import {
  createMenu,
  menuKeys,
  menusQuery,
  confirmedSwitch,
  switchMenu,
  updateMenu,
} from '../../menu/menus/menusApi';
import {
  ACTIVATED_NOTE,
  EMPTY_MENU_FORM,
  EMPTY_MENU_NOTE,
  menuItemCountLabel,
  waitsForDishes,
  type Menu,
} from '../../menu/menus/menusModel';
import { AsyncView } from '../../ui/reading/AsyncView';
import { FailureLine } from '../../ui/reading/FailureLine';
import { CheckField, TextAreaField, TextField } from '../../ui/fields/Field';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { byName, useSendOnce } from '../../ui/writing/sendOnce';
import { unknownWhether } from '../../ui/writing/unconfirmedWrites';
import { combineActions, useAction } from '../../ui/writing/useAction';
import { useRowForm } from '../../ui/forms/useRowForm';
import { hapticOutcome } from '../outcomes';
import { MobileButton } from '../MobileButton';
import { mobileErrorMessage } from '../mobileErrors';
import { useMobileHeader } from '../mobileHeader';
import { MobileSheet } from '../MobileSheet';
import { MobileTile } from '../MobileTile';
import { activeTone } from '../tileTones';
import '../../styles/menu/catalogue.css';

const NEW_MENU = 'Nuovo menù';

export default function MobileMenusScreen() {
  const read = useQuery(menusQuery);
  // Holds the id instead of the menu itself, so that the open sheet follows the list's current row
  // and not a copy from the moment of the tap.
  const [openId, setOpenId] = useState<number>();
  useMobileHeader({
    title: 'Menù',
    subtitle: read.data && (read.data.length === 0 ? 'Nessun menù ancora' : `${read.data.length} menù`),
  });
  const sendOnce = useSendOnce();
  const creating = useAction(
    () => {
      // Worked out at the tap, from the list as it is then. The button stays disabled until the
      // list has loaded, so the empty fallback isn't used from there.
      const displayOrder = nextDisplayOrder(read.data ?? []);
      return sendOnce(
        () => createMenu({ ...EMPTY_MENU_FORM, name: NEW_MENU, displayOrder }),
        byName(menusQuery, NEW_MENU),
      );
    },
    {
      failed: 'Il menù non è stato creato.',
      ifUnconfirmed: unknownWhether('il menù è stato creato'),
      describe: mobileErrorMessage,
      refresh: menuKeys,
      // The sheet appears once the list contains the new row, because the lookup below goes
      // through the query's data.
      onDone: ({ id }) => setOpenId(id),
    },
  );
  // Undefined while no id is set, and also when the id isn't in the list, for example after the
  // row has gone in a refresh. In both cases no sheet is rendered.
  const open = read.data?.find(({ id }) => id === openId);

  return (
    <>
      <div className="m-tools">
        <p className="help">Pranzo, cena, stagionali: raggruppa le voci per momento.</p>
        <MobileButton
          variant="ghost"
          disabled={creating.busy || !read.data}
          onClick={() => void creating.run()}
        >
          + Menù
        </MobileButton>
      </div>
      <AsyncView query={read} what="i menù" empty="Nessun menù ancora. Usa «+ Menù» per crearne uno.">
        {(menus) => (
          <div className="m-grid m-grid--names">
            {menus.map((menu) => {
              const count = menuItemCountLabel(menu.dishCount);
              // Gives the tile its tone and, for a menu that is off, the state "disattivata". An
              // active menu has no state, so the label's filter drops it and the label holds just
              // the name and the count.
              const look = activeTone(menu);
              return (
                <MobileTile
                  key={menu.id}
                  title={menu.name}
                  value={count}
                  {...look}
                  ariaLabel={[menu.name, count, look.state].filter(Boolean).join(', ')}
                  onClick={() => setOpenId(menu.id)}
                />
              );
            })}
          </div>
        )}
      </AsyncView>
      {open && (
        <MobileSheet open title={open.name} onClose={() => setOpenId(undefined)}>
          <MobileMenuEditor key={open.id} menu={open} />
        </MobileSheet>
      )}
    </>
  );
}

/**
 * The caller keys this editor by the menu's id, so another menu gets a new editor with its own
 * form and not the fields typed for the previous one.
 */
function MobileMenuEditor({ menu }: { menu: Menu }) {
  const navigate = useNavigate();
  // The names taken out here serve the fields. The rest stays together as `saving`, because it is
  // combined with the switch below and also supplies `save` and the button's own busy text.
  const { form, change, dirty, ...saving } = useRowForm({
    ...hapticOutcome('Modifiche non salvate.'),
    list: menusQuery,
    row: menu,
    // Picks the three fields that can be edited here, so `active` is not part of the form and
    // changes through the switch alone. The default value lets the function be called without a
    // row.
    toForm: ({ name, description, kioskAvailable }: Menu = menu) => ({ name, description, kioskAvailable }),
    // The name is trimmed only in what is sent: " Cena " goes out as "Cena", while the field keeps
    // what was typed.
    update: (id, fields) => updateMenu(id, { ...fields, name: fields.name.trim() }),
    refresh: menuKeys,
  });
  // The state to confirm is the opposite of the one shown: for an active menu, `confirmedSwitch`
  // gets false. The note on success is given only when the menu is being switched on.
  const switching = useAction(() => switchMenu(menu), {
    ...hapticOutcome('Stato non aggiornato.'),
    isDone: confirmedSwitch(menu.id, !menu.active),
    done: menu.active ? undefined : ACTIVATED_NOTE,
    refresh: menuKeys,
  });
  // One busy flag and one error for both writes: the flag disables the fields and buttons, and the
  // error fills the single line at the top.
  const { busy, error } = combineActions(saving, switching);
  // A name of blanks counts as empty, in line with the trimming before sending. The save button
  // isn't disabled for it: `check` stops the save at the tap and an error haptic is given instead.
  const { errors, check } = useFieldErrors({ name: !form.name.trim() && 'Il nome non può essere vuoto.' });

  return (
    <div className="stack">
      <FailureLine>{error}</FailureLine>
      {waitsForDishes(menu) ? (
        <p className="help">{EMPTY_MENU_NOTE}</p>
      ) : (
        <MobileButton
          block
          variant={menu.active ? 'secondary' : 'primary'}
          disabled={busy}
          onClick={() => void switching.run()}
        >
          {menu.active ? 'Disattiva menù' : 'Riattiva menù'}
        </MobileButton>
      )}
      <TextField
        label="Nome"
        error={errors.name}
        value={form.name}
        disabled={busy}
        onChange={(name) => change({ name })}
      />
      <TextAreaField
        label="Descrizione"
        rows={3}
        placeholder="es. Disponibile Lun–Ven, 12:00–15:00"
        value={form.description}
        disabled={busy}
        onChange={(description) => change({ description })}
      />
      <CheckField
        label="Disponibile al kiosk (ordini senza tavolo)"
        checked={form.kioskAvailable}
        disabled={busy}
        onChange={(kioskAvailable) => change({ kioskAvailable })}
      />
      <MobileButton
        block
        size="hot"
        disabled={busy || !dirty}
        onClick={() => (check() ? void saving.save() : hapticFeedback('error'))}
      >
        {saving.busy ? 'Salvataggio…' : 'Salva modifiche'}
      </MobileButton>
      <MobileButton
        block
        variant="ghost"
        disabled={busy}
        trailing={menuItemCountLabel(menu.dishCount)}
        onClick={() => void navigate(`/admin/menus/${menu.id}`)}
      >
        Gestisci le voci del menù
      </MobileButton>
    </div>
  );
}
