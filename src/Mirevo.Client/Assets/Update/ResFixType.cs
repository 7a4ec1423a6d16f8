namespace Mirevo.Client.Assets;

public enum ResFixType
{
    Rectify = 0,
    /// <summary>Everything that was downloaded goes.</summary>
    Cache = 1,
}
