namespace Mirevo.Client.Framework;

/// <summary>What a group hands to each of its tweens.</summary>
[Authored]
public class DefTweenGlobalParams
{
    /// <summary>The children of the targets move, not these themselves.</summary>
    public bool targetIsChild;

    public Node?[] targets = [null];

    /// <summary>Takes the timing from the list.</summary>
    public bool baseParamsMulti;

    public DefTweenCustomParams baseParams = new();
    public DefTweenCustomParams[] baseParamsList = [];

    /// <summary>Plays for whatever the targets are just then: nothing is kept to be played backwards or put back.</summary>
    public bool runAsTemplate;

    public int baseParamsIndex;

    public DefTweenCustomParams BaseParams =>
        baseParamsMulti && baseParamsIndex < baseParamsList.Length ? baseParamsList[baseParamsIndex] : baseParams;
}
