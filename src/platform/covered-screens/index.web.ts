// React Navigation takes a covered screen out of the layout. Its lists would measure nothing, and lose their place.
const rule = document.createElement('style');
rule.textContent =
  '[aria-hidden=true][style*="display: none"] { display: flex !important; visibility: hidden !important }';
document.head.append(rule);
