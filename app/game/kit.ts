import '../../game/src/ui/gallery/run-gallery.tsx';
