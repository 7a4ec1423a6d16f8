namespace Mirevo.Client.Framework;

/// <summary>Numbered values of a player, starting at 1. Other numbers are ignored.</summary>
public class IPlayerProperty
{
    const int Count = 45;

    readonly long[] _prop_values = new long[Count];

    /// <summary>Receives number, old value and new value. Also called if both values are the same.</summary>
    public event Action<int, long, long>? OnIPropertyChange;

    public long GetProperty(int prop) => Has(prop) ? _prop_values[prop - 1] : 0;

    public void SetProperty(int prop, long value)
    {
        if (!Has(prop))
            return;
        var old = _prop_values[prop - 1];
        _prop_values[prop - 1] = value;
        OnIPropertyChange?.Invoke(prop, old, value);
    }

    public void AddProperty(int prop, long value) => SetProperty(prop, GetProperty(prop) + value);

    /// <summary>Doesn't call <see cref="OnIPropertyChange"/>.</summary>
    public void ClearProperty() => Array.Clear(_prop_values);

    static bool Has(int prop) => prop is >= 1 and <= Count;
}
