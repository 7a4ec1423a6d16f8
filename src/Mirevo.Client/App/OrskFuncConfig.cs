namespace Mirevo.Client.App;

/// <summary>Which features this edition has.</summary>
public static class OrskFuncConfig
{
    [Pending]
    public static bool GetOrskFuncOpen(OrskFuncType feature) => false;
}
