import dayjs from 'dayjs';

// Spec files share their modules, and with them the date library's language: none may inherit another's.
beforeAll(() => {
  dayjs.locale('en');
});
