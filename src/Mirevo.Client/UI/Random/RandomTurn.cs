namespace Mirevo.Client.UI;

/// <summary>Randomly changes something every fifth frame.</summary>
public abstract class RandomTurn : Component
{
    const int Frames = 5, Numbers = 255;

    protected abstract void Change();

    /// <summary>0 to 254.</summary>
    protected static int Any() => System.Random.Shared.Next(Numbers);

    protected override void HookUpdate()
    {
        if (Time.Frame % Frames == 0)
            Change();
    }
}
