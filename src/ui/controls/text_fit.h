#pragma once
// For texts whose length nobody knows: what is too long for its field in the art becomes smaller as a whole, until all
// lines show. Tells whether it had to.
class TextField;
bool fitText(TextField& field);
