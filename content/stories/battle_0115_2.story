; In the middle of the fight for the old elm's first question: the question itself has bobbed up in the mud, where it has
; been since the last exam.
@ transparent
right elm_calm
老榆树> 【第一问】……原来在泥里。[r]也拖出来。别看我，我没腿。
