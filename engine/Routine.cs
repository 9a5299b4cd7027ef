// What happens in order is written in order: `yield return` waits, and `yield return null` waits for the next frame.
global using Routine = System.Collections.Generic.IEnumerator<Engine.Wait?>;
