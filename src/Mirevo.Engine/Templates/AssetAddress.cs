namespace Mirevo.Engine;

/// <summary>Where a packaged asset is found.</summary>
public readonly record struct AssetAddress(string Bundle, string Asset)
{
    public override string ToString() => $"{Bundle}:{Asset}";
}
