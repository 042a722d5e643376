import '../../game/src/root/run-page.tsx';
