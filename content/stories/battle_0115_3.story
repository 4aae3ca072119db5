; In the middle of the fight for the old elm's first question: in one exam of two it has to sneeze, which wakes it and
; blows its guests away.
@ transparent
right elm_surprised
sound effect_windy
shake right 12 10 0.9
老榆树> 阿……嚏！[r]……花粉。
