/*
 * Lists the CSV documents behind a permission guard, filters them by name on the device and opens
 * one in a sheet. The search text and the open id are state of the inner screen. A row reports its
 * id upwards, and the sheet then loads the full document by itself. The header counts the whole
 * list, whatever the search finds.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { AdminPermissionGuard } from '../../admin/navigation/AdminPermissionGuard';
import { csvDocumentsQuery } from '../../backoffice/documents/documentsApi';
import { formatDocumentDate, type CsvDocument } from '../../backoffice/documents/documentsModel';
import { hapticTap } from '../../core/native/haptics';
import { PagedList } from '../../ui/reading/PagedList';
import { AsyncView } from '../../ui/reading/AsyncView';
import { useMobileHeader } from '../mobileHeader';
import { matchesSearch } from '../../core/text/searchText';
import { MobileCsvDocumentSheet } from './MobileCsvDocumentSheet';
import '../../styles/mobile/mobile-rows.css';

/** Lists the texts and tables that the assistant reads. They are written in the web administration. */
export default function MobileCsvDocumentsScreen() {
  // The screen is a separate component so that its query and header hooks run only once the guard
  // renders its children.
  return (
    <AdminPermissionGuard>
      <DocumentsScreen />
    </AdminPermissionGuard>
  );
}

function DocumentsScreen() {
  const [search, setSearch] = useState('');
  // Undefined means that no sheet is open. The render compares with undefined instead of testing
  // for truth, so an id of 0 would open too. The close callback remembers the id it was made for:
  // one made for 4 does nothing once 7 is open.
  const [openId, setOpenId] = useState<number>();
  const read = useQuery(csvDocumentsQuery);
  // This is 0 both while loading and for an empty list, and the header has no subtitle in either
  // case. One document gives "1 documento", three give "3 documenti".
  const count = read.data?.length ?? 0;
  useMobileHeader({
    title: 'Gestione Documenti',
    subtitle: count > 0 ? `${count} ${count === 1 ? 'documento' : 'documenti'}` : undefined,
  });
  // A slow write may end when the next sheet is already open, and must not close that one.
  const close = () => setOpenId((now) => (now === openId ? undefined : now));

  return (
    <div className="stack">
      <input
        className="input"
        type="search"
        aria-label="Cerca documento"
        placeholder="Cerca documento…"
        value={search}
        onChange={({ target }) => setSearch(target.value)}
      />
      <AsyncView
        query={read}
        what="i documenti"
        empty="Nessun documento. Si crea dal gestionale, in «Gestione Documenti»."
      >
        {(documents) => {
          // There are two empty messages: AsyncView has the one for no documents at all, PagedList
          // the one for a search without a match. The search text is also the key of PagedList, so
          // each change mounts a new list and drops the paging state of the old one.
          const found = documents.filter(({ name }) => matchesSearch(name, search));
          return (
            <PagedList key={search} items={found} empty="Nessun documento corrisponde alla ricerca.">
              {(shown) => (
                <ul className="records m-rows">
                  {shown.map((document) => (
                    <DocumentRow key={document.id} document={document} onOpen={setOpenId} />
                  ))}
                </ul>
              )}
            </PagedList>
          );
        }}
      </AsyncView>
      {openId !== undefined && <MobileCsvDocumentSheet id={openId} onClose={close} />}
    </div>
  );
}

/**
 * The whole row is one button, so a tap anywhere on it opens the document.
 */
const DocumentRow = ({ document, onOpen }: { document: CsvDocument; onOpen: (id: number) => void }) => (
  <li>
    <button
      type="button"
      className="record"
      onClick={() => {
        hapticTap();
        onOpen(document.id);
      }}
    >
      <DocumentTexts document={document} />
    </button>
  </li>
);

/**
 * The size comes from contentLength, so a row does not need the content itself. A missing length
 * is shown as 0.
 */
const DocumentTexts = ({ document }: { document: CsvDocument }) => (
  <span className="record__main">
    <span className="record__title as-typed">{document.name}</span>
    <span className="record__detail">
      {document.contentLength ?? 0} caratteri · {formatDocumentDate(document.updatedAt)}
    </span>
  </span>
);
