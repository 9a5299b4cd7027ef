using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>Lets one game be heard. Only a real window opens it; when the device vanishes or comes, the game doesn't notice.</summary>
public static unsafe class SoundDevice
{
    private const uint FadesIn = 50; // milliseconds
    private const double Reserve = 2; // times the longest pause

    private static volatile Game? heard;
    private static volatile bool isOpen;
    private static readonly HashSet<SDL_AudioDeviceID> known = [];
    private static SDL_AudioStream* stream;
    private static double longestPause = 0.1; // seconds that the game's threads stood still at once

    /// <summary>Seconds of sound that were left when the game's threads last went on.</summary>
    internal static float InStore { get; private set; }

    public static bool IsOpen => isOpen && heard != null;

    /// <summary>Without a device all but the sound stays the same, and the first one that is plugged in is heard.</summary>
    public static void Open(Game game)
    {
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
        {
            Log.Error(
                $"The game is silent: the system's sound can't be reached ({SDL_GetError()}). On Debian and Ubuntu the package libpulse0 may be missing."
            );
            return;
        }
        heard = game;
        Game.Paused += () => Rest(game);
        Game.Resumed += () => GoOn(game);
        Game.Quitting += () => heard = null;
        using (var devices = SDL_GetAudioPlaybackDevices())
            for (int i = 0; i < devices?.Count; i++)
                known.Add(devices[i]);
        SDL_AddEventWatch(&Watch, 0);
        Start();
        if (!isOpen)
            Log.Error($"The game is silent until headphones or loudspeakers are plugged in ({SDL_GetError()}).");
    }

    private static void Start()
    {
        if (isOpen || heard is not { } game)
            return;
        var form = new SDL_AudioSpec
        {
            format = SDL_AUDIO_F32,
            channels = 2,
            freq = Samples.Rate,
        };
        stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &form, &Fill, 0);
        if (stream == null)
            return;
        isOpen = true;
        game.Mixer.Prepare();
        SDL_ResumeAudioStreamDevice(stream);
    }

    /// <summary>An open device keeps the computer awake, even if it plays nothing.</summary>
    private static void Rest(Game game)
    {
        game.Mixer.IsSilent = true;
        if (!isOpen)
            return;
        SDL_Delay(FadesIn); // no click
        isOpen = false;
        SDL_DestroyAudioStream(stream);
    }

    private static void GoOn(Game game)
    {
        game.Mixer.IsSilent = false;
        Start();
    }

    /// <summary>
    /// Something during which all threads of the game stand still, this class's own, too: the device plays on from what is laid in
    /// before.
    /// </summary>
    internal static void PlayThrough(Action pause)
    {
        if (!IsOpen)
        {
            pause();
            return;
        }
        var before = GC.GetTotalPauseDuration();
        SDL_SetAudioStreamGetCallback(stream, null, 0);
        Add(stream, (int)(Reserve * longestPause * Samples.Rate) * 2);
        pause();
        InStore = SDL_GetAudioStreamQueued(stream) / (2f * sizeof(float) * Samples.Rate);
        longestPause = Math.Max(longestPause, (GC.GetTotalPauseDuration() - before).TotalSeconds);
        SDL_SetAudioStreamGetCallback(stream, &Fill, 0);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(nint data, SDL_AudioStream* stream, int wanted, int total) =>
        Add(stream, wanted / sizeof(float));

    private static void Add(SDL_AudioStream* stream, int tones)
    {
        Span<float> block = stackalloc float[1024];
        for (int left = tones; left > 0; left -= block.Length)
        {
            var part = block[..Math.Min(left, block.Length)];
            if (heard is { } game)
                game.Mixer.Mix(part);
            else
                part.Clear();
            fixed (float* from = part)
                SDL_PutAudioStreamData(stream, (nint)from, part.Length * sizeof(float));
        }
    }

    /// <summary>Headphones come or go. Those that were there from the start are announced, too.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool Watch(nint data, SDL_Event* happened)
    {
        var device = happened->adevice;
        bool isNew =
            happened->Type == SDL_EventType.SDL_EVENT_AUDIO_DEVICE_ADDED
            && !device.recording
            && known.Add(device.which);
        bool isGone = happened->Type == SDL_EventType.SDL_EVENT_AUDIO_DEVICE_REMOVED && known.Remove(device.which);
        if (isNew || isGone)
            heard?.Queue(Change);
        return true;
    }

    private static void Change()
    {
        Start();
        Sound.TellOfDevice();
    }
}
