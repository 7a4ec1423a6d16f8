namespace Mirevo.Client.Economy;

/// <summary>What the award of a season asks for.</summary>
/// <param name="titile">What to do.</param>
/// <param name="cuurtValue">How much of it is done.</param>
/// <param name="svrValue">How much there is to do.</param>
public sealed record SeasonTaskData(string titile, uint cuurtValue, uint svrValue)
{
    public bool IsDone => cuurtValue >= svrValue;

    public string ProgressText => Localization.GetNoRTLText("SeasonPlay_38", Math.Min(cuurtValue, svrValue), svrValue);
}
