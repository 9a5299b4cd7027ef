namespace Kitchen;

/// <summary>One command for all animators of a character that is made of several parts.</summary>
public static class AnimatorBatch
{
    extension(IReadOnlyList<Animator> animators)
    {
        public void CrossFade(string state, float part, int layer = 0, float at = 0) { foreach (var one in animators) one.CrossFade(state, part, layer, at); }
        public void CrossFadeInFixedTime(string state, float seconds, int layer = 0, float at = 0) { foreach (var one in animators) one.CrossFadeSeconds(state, seconds, layer, at); }
        public void Play(string state, int layer = 0, float at = 0) { foreach (var one in animators) one.Play(state, layer, at); }
        public void PlayInFixedTime(string state, int layer = 0, float seconds = 0) { foreach (var one in animators) one.PlaySeconds(state, layer, seconds); }
        public void SetTrigger(string name) { foreach (var one in animators) one.Trigger(name); }
        public void ResetTrigger(string name) { foreach (var one in animators) one.Forget(name); }
        public void SetBool(string name, bool value) { foreach (var one in animators) one.Set(name, value); }
        public void SetFloat(string name, float value) { foreach (var one in animators) one.Set(name, value); }
        public void SetInteger(string name, int value) { foreach (var one in animators) one.Set(name, value); }
    }
}
