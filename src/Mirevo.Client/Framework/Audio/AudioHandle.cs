namespace Mirevo.Client.Framework;

/// <summary>A sound in use.</summary>
public class AudioHandle
{
    public uint HandleId;

    /// <summary>Real time, in seconds.</summary>
    public double StartTime;

    /// <summary>When a sound that does not repeat is over.</summary>
    public double FinishTime;

    /// <summary>What a repeating sound follows.</summary>
    public Node? PosNode;

    /// <summary>Set while the sound is still being loaded.</summary>
    public AudioClipHandle? ClipHandle;
    public AudioSource? Source;
    public bool Loop;
    public float Volume;
    public float ClipLength;
}
