namespace Mirevo.Client.Assets;

/// <summary>A playing sound.</summary>
public class AudioHandle
{
    public uint HandleId;

    /// <summary>Real time, in seconds.</summary>
    public double StartTime;

    /// <summary>When a sound that doesn't loop ends.</summary>
    public double FinishTime;

    /// <summary>Node that a looping sound follows.</summary>
    public Node? PosNode;

    /// <summary>Set while the sound is still being loaded.</summary>
    public AudioClipHandle? ClipHandle;
    public AudioSource? Source;
    public bool Loop;
    public float Volume;
    public float ClipLength;
}
