namespace Kelvo.Product;

/// <summary>
/// Asks a multiplication and takes its digits one after the other. A wrong one brings a new question; as a lock it holds
/// small children, nobody else.
/// </summary>
public sealed class ParentVerifier : Component
{
    public PVSubjectGeneratorBase? subjectGen { get; set; }
    public required SceneObject questionContainer { get; init; }
    public required SceneObject answerContainer { get; init; }

    private readonly List<IPVAnswerButton> answers = [];
    private readonly List<int> curAnswerNumbers = [];
    private IPVQuestionDisplay questioner = null!;
    private PVSubject curSubject = null!;

    public event EventHandler? Success;
    public event EventHandler? Failed;

    /// <summary>Taps count.</summary>
    public bool IsVerifying { get; private set; }

    public void StartVerify()
    {
        IsVerifying = true;
        foreach (var button in answers)
        {
            button.SetEnable(true);
            button.ResetState();
        }
        curSubject = subjectGen!.Generate();
        questioner.SetQuestion(curSubject.QuestionNumbers);
        FillButtons(curSubject.Answers);
        curAnswerNumbers.Clear();
    }

    protected override void FirstFrame()
    {
        subjectGen ??= new();
        questioner = questionContainer.GetBelow<IPVQuestionDisplay>()!;
        answerContainer.AllBelow(answers);
        var numberProvider = answerContainer.GetBelow<IPVNumberProvider>()!;
        foreach (var button in answers)
        {
            button.SetEnable(false);
            button.SetNumberProvider(numberProvider);
            button.OnSelect += Take;
        }
        StartVerify();
    }

    protected override void Update()
    {
        if (Keys.WentDown(Key.Space))
            StartVerify();
    }

    /// <summary>Each digit of the answer on a button of its own, other digits on the rest.</summary>
    private void FillButtons(int[] digits)
    {
        var free = Enumerable.Range(0, answers.Count).ToList();
        foreach (int digit in digits)
        {
            int at = Chance.Whole(free.Count);
            answers[free[at]].Value = digit;
            free.RemoveAt(at);
        }
        int[] wrong = subjectGen!.GetWrongAnswers(digits, free.Count);
        for (int i = 0; i < free.Count; i++)
            answers[free[i]].Value = wrong[i];
    }

    private void Take(object? sender, EventArgs e)
    {
        var button = (IPVAnswerButton)sender!;
        if (!IsVerifying)
        {
            button.ResetState();
            return;
        }
        int at = curAnswerNumbers.Count;
        curAnswerNumbers.Add(button.Value);
        if (button.Value != curSubject.Answers[at])
        {
            Failed?.Invoke(this, EventArgs.Empty);
            StartVerify();
        }
        else if (curAnswerNumbers.Count == curSubject.Answers.Length)
        {
            IsVerifying = false;
            Success?.Invoke(this, EventArgs.Empty);
        }
    }
}
