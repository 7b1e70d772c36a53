"""Panels, bars, buttons and signs of the screens."""
from brush import *
from parts.panels import bar, button, panel

PICTURES = {
    'GFX/HUD/shop_box_AP': pic(panel, PAPER, PANEL, corner=GOLD, size=(64, 64)),
    'GFX/HUD/employee_rare_box': pic(panel, PAPER, BLUE, size=(64, 64)),
    'GFX/HUD/default_green_bar5': pic(button, BUTTON),
    'GFX/HUD/default_green_bar1': pic(bar, BUTTON),
}
