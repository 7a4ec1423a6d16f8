namespace Mirevo.Client.Assets;

/// <summary>Sounds that are played louder or softer than they were recorded.</summary>
[Authored]
public class AudioClipsConfig
{
    public AudioClipData[] AudioDatas = [];

    public float GetVolume(string key) => Array.Find(AudioDatas, data => data.AudioClipPath == key)?.Volume ?? 1;
}
