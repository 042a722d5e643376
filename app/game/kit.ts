import '../../game/src/ui/controls-page/run-gallery.tsx';
