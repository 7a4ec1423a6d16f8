namespace Mirevo.Client.UI;

/// <summary>Settings that a group passes to each of its tweens.</summary>
[Authored]
public class DefTweenGlobalParams
{
    /// <summary>Moves the children of the targets instead of the targets.</summary>
    public bool targetIsChild;

    public Node?[] targets = [null];

    /// <summary>Uses the timing from the list.</summary>
    public bool baseParamsMulti;

    public DefTweenCustomParams baseParams = new();
    public DefTweenCustomParams[] baseParamsList = [];

    /// <summary>For targets that change every time. Nothing is saved, so it can't be played backwards or reset.</summary>
    public bool runAsTemplate;

    public int baseParamsIndex;

    public DefTweenCustomParams BaseParams =>
        baseParamsMulti && baseParamsIndex < baseParamsList.Length ? baseParamsList[baseParamsIndex] : baseParams;
}
