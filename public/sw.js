// Shows the venue's notifications, and opens what a tapped one is about.

self.addEventListener('push', (event) => {
  const { title, body, url } = event.data ? event.data.json() : {};
  const notification = {
    body: body || '',
    icon: '/icon-192.png',
    badge: '/icon-192.png',
    data: { url: url || '/' },
  };
  event.waitUntil(self.registration.showNotification(title || 'Orvetta', notification));
});

self.addEventListener('notificationclick', (event) => {
  event.notification.close();
  event.waitUntil(self.clients.openWindow(event.notification.data.url || '/'));
});
