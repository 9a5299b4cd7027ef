namespace Tests;

/// <summary>Tests that measure memory or wait for real time run one by one, when all others have ended.</summary>
[CollectionDefinition(nameof(Alone), DisableParallelization = true)]
public class Alone;
