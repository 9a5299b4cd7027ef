namespace Kelvo.Product;

/// <summary>A multiplication and the digits of its result.</summary>
public sealed record PVSubject(int[] QuestionNumbers, int[] Answers);

/// <summary>Makes questions that a small child can't answer.</summary>
public class PVSubjectGeneratorBase
{
    private const int Largest = 81;

    private int largest = 32;

    /// <summary>No result is larger.</summary>
    public int maxValue
    {
        get => largest;
        set => largest = Math.Min(value, Largest);
    }

    public virtual PVSubject Generate()
    {
        int about = 1 + Chance.Whole(maxValue - 1),
            b = 1 + Chance.Whole(8),
            c = Math.Min(9, about / b),
            product = b * c;
        return new([c, b], product >= 10 ? [product / 10, product % 10] : [product]);
    }

    /// <summary>So many other digits, each once.</summary>
    public virtual int[] GetWrongAnswers(int[] correct, int count)
    {
        var pool = Enumerable.Range(0, 10).Except(correct).ToList();
        var wrong = new int[count];
        for (int i = 0; i < count; i++)
        {
            int at = Chance.Whole(pool.Count);
            wrong[i] = pool[at];
            pool.RemoveAt(at);
        }
        return wrong;
    }
}
