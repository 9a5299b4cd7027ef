// One command for all animators of a character that is made of several parts: `anims.SetBool("running", true)`.
