using Silk.NET.OpenGL;

namespace Mirevo.Engine;

/// <summary>A compiled program. Remembers what it was told, so that equal values cost nothing.</summary>
sealed unsafe class GpuProgram
{
    /// <summary>A value of materials: where the program has it, and for numbers what it was last told.</summary>
    struct Value
    {
        public PropertyId Id;
        public int Place;
        public UniformType Type;
        public bool IsArray;
        /// <summary>Textures only, others −1.</summary>
        public int Slot;
        public Vector4 Known;
    }

    static GpuProgram? _active;

    readonly GL _gl;
    readonly uint _program;
    readonly ProgramSource _source;
    readonly Dictionary<string, int> _places = [];
    readonly Value[] _values;

    public GpuProgram(ProgramSource source)
    {
        _source = source;
        _gl = Gpu.Gl;
        _program = _gl.CreateProgram();
        Attach(ShaderType.VertexShader, source.Vertex);
        Attach(ShaderType.FragmentShader, source.Fragment);
        _gl.LinkProgram(_program);
        if (_gl.GetProgram(_program, ProgramPropertyARB.LinkStatus) == 0)
            throw new InvalidOperationException($"{source.Name}: {_gl.GetProgramInfoLog(_program)}");
        _values = FindValues();
    }

    /// <summary>Belongs to a window that is closed.</summary>
    public bool IsStale => !Gpu.IsOpen || !ReferenceEquals(_gl, Gpu.Gl);

    /// <summary>Of <see cref="DrawView"/>: what it last told this program.</summary>
    public int ViewNumber { get; set; }

    public void Use()
    {
        if (ReferenceEquals(_active, this))
            return;
        _active = this;
        _gl.UseProgram(_program);
    }

    /// <summary>Sets all values of materials: the block's before the material's before the shader's before the program's own.</summary>
    public void Apply(ValueTable? block, ValueTable material, ValueTable shader)
    {
        for (var i = 0; i < _values.Length; i++)
        {
            ref var value = ref _values[i];
            if (!(block != null && block.TryGet(value.Id, out var number, out var thing)
                || material.TryGet(value.Id, out number, out thing)
                || shader.TryGet(value.Id, out number, out thing)
                || Shader.Globals.TryGet(value.Id, out number, out thing)))
                _source.FirstValues.TryGet(value.Id, out number, out thing);
            if (value.Slot >= 0)
                BindTexture(value, thing as Texture);
            else if (value.IsArray)
                SetArray(value.Place, thing);
            else if (value.Known != number)
            {
                value.Known = number;
                if (value.Type == UniformType.Float)
                    _gl.Uniform1(value.Place, number.X);
                else
                    _gl.Uniform4(value.Place, number);
            }
        }
    }

    public void Set(string name, float value) => _gl.Uniform1(Place(name), value);
    public void Set(string name, int value) => _gl.Uniform1(Place(name), value);
    public void Set(string name, Vector2 value) => _gl.Uniform2(Place(name), value);
    public void Set(string name, Vector3 value) => _gl.Uniform3(Place(name), value);
    public void Set(string name, Vector4 value) => _gl.Uniform4(Place(name), value);

    public void Set(string name, ReadOnlySpan<Vector4> values)
    {
        fixed (Vector4* first = values)
            _gl.Uniform4(Place(name), (uint)values.Length, (float*)first);
    }

    /// <summary>Our row vectors and OpenGL's columns are the same numbers in memory: nothing is transposed.</summary>
    public void Set(string name, in Matrix4x4 value)
    {
        fixed (Matrix4x4* first = &value)
            _gl.UniformMatrix4(Place(name), 1, false, (float*)first);
    }

    /// <param name="slot">15 downwards: the lower ones belong to materials.</param>
    public void Set(string name, Texture texture, int slot)
    {
        texture.Bind(slot);
        _gl.Uniform1(Place(name), slot);
    }

    void BindTexture(in Value value, Texture? texture)
    {
        if (texture is { IsDestroyed: false })
            texture.Bind(value.Slot);
        else if (value.Type == UniformType.Sampler2D)
            Texture.White.Bind(value.Slot);
    }

    void SetArray(int place, object? thing)
    {
        if (thing is float[] floats)
            fixed (float* first = floats)
                _gl.Uniform1(place, (uint)floats.Length, first);
        else if (thing is Vector4[] vectors)
            fixed (Vector4* first = vectors)
                _gl.Uniform4(place, (uint)vectors.Length, (float*)first);
    }

    /// <summary>Everything of materials that survived compiling. Each texture keeps a slot of its own.</summary>
    Value[] FindValues()
    {
        Use();
        var found = new List<Value>();
        var slot = 0;
        for (uint i = 0; i < _gl.GetProgram(_program, ProgramPropertyARB.ActiveUniforms); i++)
        {
            var name = _gl.GetActiveUniform(_program, i, out var size, out var type);
            PropertyId id = name.Replace("[0]", "");
            if (!_source.Has.Contains(id))
                continue;
            var isTexture = type is UniformType.Sampler2D or UniformType.Sampler2DArray;
            if (!isTexture && type is not (UniformType.Float or UniformType.FloatVec4))
                throw new InvalidOperationException($"{_source.Name}: {name} must be a float, a vec4, an array of them or a texture.");
            var place = _gl.GetUniformLocation(_program, name);
            if (isTexture)
                _gl.Uniform1(place, slot);
            found.Add(new Value
            {
                Id = id, Place = place, Type = type, IsArray = size > 1,
                Slot = isTexture ? slot++ : -1, Known = new Vector4(float.NaN), // equals nothing
            });
        }
        return [.. found];
    }

    int Place(string name)
    {
        if (!_places.TryGetValue(name, out var place))
            _places[name] = place = _gl.GetUniformLocation(_program, name);
        return place;
    }

    void Attach(ShaderType type, string text)
    {
        var shader = _gl.CreateShader(type);
        _gl.ShaderSource(shader, text);
        _gl.CompileShader(shader);
        if (_gl.GetShader(shader, ShaderParameterName.CompileStatus) == 0)
            throw new InvalidOperationException($"{_source.Name}, {type}: {_gl.GetShaderInfoLog(shader)}");
        _gl.AttachShader(_program, shader);
        _gl.DeleteShader(shader); // lives on with the program
    }
}
