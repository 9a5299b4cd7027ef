namespace Kelvo.Product
{
    /// <summary>
    /// Sets the label on its object in Arabic: to the right, in lines of its own. In any other language it goes at once.
    /// </summary>
    public abstract class ArabianTextSupport : Component
    {
        private Label label = null!;
        private string? cachedStr;
        private (float, float) cachedSettings;

        /// <summary>The letters themselves are joined when the label is drawn.</summary>
        public bool autoTextFix { get; init; } = true;
        public string? fixedStr { get; set; }

        /// <summary>Shown from the next frame on.</summary>
        public string? text
        {
            get => fixedStr;
            set => fixedStr = autoTextFix ? value ?? "" : value;
        }

        protected override void Created()
        {
            if (BasicEntryInternalExt.GetLanguage() != "ar")
            {
                DestroyNow();
                return;
            }
            label = Object.Get<Label>()!;
            label.Align = label.Align switch
            {
                Align.TopLeft => Align.TopRight,
                Align.Left => Align.Right,
                Align.BottomLeft => Align.BottomRight,
                var other => other,
            };
            label.Overflows = true; // its lines are broken here
            MotraPlayerUpdate();
        }

        protected override void Update() => MotraPlayerUpdate();

        private void MotraPlayerUpdate()
        {
            var settings = (label.TextSize, label.Area.Size.X);
            if (fixedStr == cachedStr && settings == cachedSettings)
                return;
            (cachedStr, cachedSettings) = (fixedStr, settings);
            if (!string.IsNullOrEmpty(fixedStr))
                label.Text = Measure(fixedStr) <= label.Area.Size.X ? fixedStr : SplitStringToMultiLine(fixedStr);
        }

        private string SplitStringToMultiLine(string text)
        {
            string[] words = text.Split(' ');
            var lines = new List<string>();
            for (int from = 0, to; from < words.Length; from = to)
            {
                to = from + 1;
                while (to < words.Length && Measure(string.Join(' ', words[from..(to + 1)])) < label.Area.Size.X)
                    to++;
                lines.Add(string.Join(' ', words[from..to]));
            }
            return string.Join('\n', lines);
        }

        private float Measure(string text) => Lettering.Ours.Measure(text, label.TextSize);
    }

    public sealed class TikoArabianTextSupport : ArabianTextSupport;
}

/// <summary>The same for scenes that know no namespaces.</summary>
public sealed class TikoArabianTextSupport : Kelvo.Product.ArabianTextSupport;
