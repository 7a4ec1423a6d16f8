namespace Mirevo.Client.App;

public enum ResFixType
{
    Rectify = 0,
    /// <summary>Deletes all downloads.</summary>
    Cache = 1,
}
