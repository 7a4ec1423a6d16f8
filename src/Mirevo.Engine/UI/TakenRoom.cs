namespace Mirevo.Engine;

/// <summary>The room that a picture has on a page, until others need it more.</summary>
sealed class TakenRoom(PagePlace place)
{
    public PagePlace Place => place;

    /// <summary>The last frame in which it was asked for or found on a canvas.</summary>
    public int UsedIn { get; set; } = Time.Frame;

    /// <summary>Something else may stand there by now.</summary>
    public bool IsLost { get; set; }
}
