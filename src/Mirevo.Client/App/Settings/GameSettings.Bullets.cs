/*
 * Routes each switch and slider through static helpers that join its Prefs entry with its signal;
 * spectatorBullet does the same inline for an int. Switches go on through Get and Set under the
 * property's name, while sliders name their key and keep absolute values. Since a read raises the
 * signal too, a listener must use the value it is handed: reading the same option there would
 * raise its signal again.
 */
using System.Runtime.CompilerServices;

namespace Mirevo.Client.App;

/// <summary>
/// Comments that fly across the screen. Reading one of these options also calls its listeners: a window reads all of them once to
/// set itself up. Setting one calls the listeners before it is stored.
/// </summary>
public partial class GameSettings
{
    /// <summary>Which comments spectators see.</summary>
    public enum SpectatorBullet { Close = 0, All = 1, Public = 2, Competitor = 3 }

    const float BulletDefault = .25f;

    /// <summary>
    /// Stored slider values are absolute, so changing a maximum shifts their meaning: a saved 0.5
    /// is half of 1 but a quarter of 2.
    /// </summary>
    public float bulletPositionMax = 1;
    public float bulletDenseMax = 1;

    public readonly Signal<bool> allBulletSetChangeCallback = new();
    public readonly Signal<bool> systemBulletSetChangeCallback = new();
    public readonly Signal<bool> fightBulletSetChangeCallback = new();
    public readonly Signal<bool> privateBulletSetChangeCallback = new();
    public readonly Signal<bool> halfBulletSetChangeCallback = new();
    public readonly Signal<bool> manuallyBulletSetChangeCallback = new();
    public readonly Signal<float> bulletPositionAdjustSetChangeCallback = new();
    public readonly Signal<float> bulletDenseAdjustSetChangeCallback = new();
    public readonly Signal<int> spectatorBulletSetChangeCallback = new();

    /// <summary>
    /// The property's name is the storage key; after a rename the saved choice is no longer found
    /// and the fallback applies.
    /// </summary>
    public bool allBullet { get => Tell(false, allBulletSetChangeCallback); set => TellAndSet(value, allBulletSetChangeCallback); }

    public bool systemBullet { get => Tell(true, systemBulletSetChangeCallback); set => TellAndSet(value, systemBulletSetChangeCallback); }

    public bool fightBullet { get => Tell(false, fightBulletSetChangeCallback); set => TellAndSet(value, fightBulletSetChangeCallback); }

    public bool privateBullet { get => Tell(false, privateBulletSetChangeCallback); set =>
        TellAndSet(value, privateBulletSetChangeCallback); }

    /// <summary>Only the upper half of the screen.</summary>
    public bool halfBullet { get => Tell(false, halfBulletSetChangeCallback); set => TellAndSet(value, halfBulletSetChangeCallback); }

    public bool manuallyBullet { get => Tell(false, manuallyBulletSetChangeCallback); set =>
        TellAndSet(value, manuallyBulletSetChangeCallback); }

    /// <summary>Height of the lanes. This and the density are set as a fraction of their maximum, from 0 to 1.</summary>
    public float bulletPositionAdjust
    {
        get => Tell("bulletPosition", bulletPositionMax, bulletPositionAdjustSetChangeCallback);
        // Takes a fraction, yet the getter returns the product: with a maximum of 2, setting 0.5
        // reads back as 1.
        set => TellAndSet("bulletPosition", bulletPositionMax * value, bulletPositionAdjustSetChangeCallback);
    }

    public float bulletDenseAdjust
    {
        get => Tell("bulletDense", bulletDenseMax, bulletDenseAdjustSetChangeCallback);
        set => TellAndSet("bulletDense", bulletDenseMax * value, bulletDenseAdjustSetChangeCallback);
    }

    /// <summary>A <see cref="SpectatorBullet"/>.</summary>
    public int spectatorBullet
    {
        get
        {
            var value = Prefs.GetInt(nameof(spectatorBullet));
            spectatorBulletSetChangeCallback.Invoke(value);
            return value;
        }
        set
        {
            spectatorBulletSetChangeCallback.Invoke(value);
            Prefs.SetInt(nameof(spectatorBullet), value);
        }
    }

    static bool Tell(bool fallback, Signal<bool>? told, [CallerMemberName] string key = "")
    {
        // The key is passed on explicitly; otherwise Get would receive the name Tell and all
        // switches would share one entry.
        var value = Get(fallback, key);
        told?.Invoke(value);
        return value;
    }

    static void TellAndSet(bool value, Signal<bool>? told, [CallerMemberName] string key = "")
    {
        told?.Invoke(value);
        // Set gets no signal because the listeners have already run; passing it would tell them
        // twice.
        Set(value, key: key);
    }

    static float Tell(string key, float max, Signal<float>? told)
    {
        // With a maximum of 2, a missing entry gives 0.5, and a stored 3 comes back as 2, since
        // the setter does not clamp.
        var value = Math.Clamp(Prefs.GetFloat(key, BulletDefault * max), 0, max);
        told?.Invoke(value);
        return value;
    }

    static void TellAndSet(string key, float value, Signal<float>? told)
    {
        told?.Invoke(value);
        Prefs.SetFloat(key, value);
    }
}
