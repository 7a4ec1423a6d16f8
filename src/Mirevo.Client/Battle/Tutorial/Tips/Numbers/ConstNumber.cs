namespace Mirevo.Client.Battle;

/// <summary>Always the same.</summary>
public class ConstNumber : NumberBase
{
    [Authored] int _rawValue;

    protected override int RawValue => _rawValue;
}
