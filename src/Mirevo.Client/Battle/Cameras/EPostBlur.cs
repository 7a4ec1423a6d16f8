namespace Mirevo.Client.Battle;

/// <summary>Values of a blur that can be animated.</summary>
public enum EPostBlur
{
    Iterations = 0,
    DownSample = 1,
    Alpha = 2,
}
