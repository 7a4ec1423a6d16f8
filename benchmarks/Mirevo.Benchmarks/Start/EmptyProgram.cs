/*
 * Opens a window with an OpenGL 3.3 core context, shows one black picture and prints how long the
 * process has lived until then. Program.cs runs it in a process of its own when it gets the
 * argument, and StartBenchmarks divides the game's time by the printed one.
 */
using SDL;
using Silk.NET.OpenGL;
using static SDL.SDL3;

namespace Mirevo.Benchmarks.Start;

/// <summary>The least that any program with a window and OpenGL does before its first picture.</summary>
static unsafe class EmptyProgram
{
    public const string Argument = "--empty-program";

    public static void Run()
    {
        SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO);
        // The attributes apply to windows and contexts created later, so they have to come first.
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_CORE);
        var window = SDL_CreateWindow("empty", 1334, 750, SDL_WindowFlags.SDL_WINDOW_OPENGL);
        var context = SDL_GL_CreateContext(window);
        if (context == null)
            throw new InvalidOperationException($"No window with OpenGL: {SDL_GetError()}");
        var gl = GL.GetApi(name => SDL_GL_GetProcAddress(name));
        gl.ClearColor(0, 0, 0, 1);
        gl.Clear(ClearBufferMask.ColorBufferBit);
        SDL_GL_SwapWindow(window);
        using var process = System.Diagnostics.Process.GetCurrentProcess();
        // StartBenchmarks reads the number before the first space of the last line. Printed before
        // the cleanup, it leaves that out.
        Console.WriteLine($"{(DateTime.Now - process.StartTime).TotalMilliseconds:0} ms");
        SDL_GL_DestroyContext(context);
        SDL_DestroyWindow(window);
        SDL_Quit();
    }
}
