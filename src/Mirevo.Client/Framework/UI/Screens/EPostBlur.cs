namespace Mirevo.Client.Framework;

/// <summary>Parts of a blur that change by themselves.</summary>
public enum EPostBlur
{
    Iterations = 0,
    DownSample = 1,
    Alpha = 2,
}
