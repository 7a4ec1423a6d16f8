using SDL;
using static SDL.SDL3;

namespace Mirevo.Engine;

/// <summary>Records what the player says. Main thread only.</summary>
public static unsafe class Microphone
{
    /// <summary>Samples a second, one channel.</summary>
    public const int Rate = 16000;

    static SDL_AudioStream* _stream;

    public static bool IsRecording => _stream != null;

    /// <summary>Some machine has none, or its owner forbids it.</summary>
    /// <returns>False then.</returns>
    public static bool Start()
    {
        if (IsRecording)
            return true;
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
            return false;
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 1, freq = Rate };
        _stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_RECORDING, &format, null, 0);
        if (_stream == null)
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        else
            SDL_ResumeAudioStreamDevice(_stream);
        return IsRecording;
    }

    /// <summary>Takes what was recorded since the last call.</summary>
    /// <returns>How many samples.</returns>
    public static int Read(Span<float> samples)
    {
        if (!IsRecording)
            return 0;
        fixed (float* first = samples)
            return Math.Max(0, SDL_GetAudioStreamData(_stream, (nint)first, samples.Length * sizeof(float))) / sizeof(float);
    }

    public static void Stop()
    {
        if (!IsRecording)
            return;
        SDL_DestroyAudioStream(_stream);
        _stream = null;
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }
}
