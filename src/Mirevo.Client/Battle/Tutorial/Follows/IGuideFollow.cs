namespace Mirevo.Client.Battle;

/// <summary>Keeps a mark on something that moves.</summary>
[Authored]
public interface IGuideFollow
{
    /// <summary>Finds the target and follows it.</summary>
    void Start();

    void Cancel();

    /// <summary>The mark.</summary>
    Node? GetFollowPoint();
}
