// What becomes of food's colour: it browns, it is coated, liquids swirl. Stands before clay.glsl. All colours are linear.
uniform vec4 cooking;                // how brown; how runny (egg); share of the next coat; a liquid's turn, or marks of a grate
uniform vec4 coat;                   // what covers it already
uniform vec4 nextCoat;               // what comes over that

// nearly a sine, at a quarter of its price where the CPU draws
vec3 wave(vec3 x)
{
    x = 2.0 * fract(x * 0.1591549 + 0.5) - 1.0;
    return 4.0 * x * (1.0 - abs(x));
}

// soft patches of no visible grid, about 0 to 1; `p` in patches
float patches(vec3 p)
{
    float large = dot(wave(p), wave(p.zxy + 1.5708)), small = dot(wave(p.yzx * 2.3 + 1.7), wave(p * 2.1 + 1.5708));
    return clamp(0.5 + 0.22 * large + 0.12 * small, 0.0, 1.0);
}

#ifdef FOOD
// `at` in the world's size, `open` 1 on edges and 0 in hollows
vec3 prepare(vec3 c, vec3 at, float open, inout float roughness)
{
    // warm and golden all over, toasted in soft spots
    float spot = patches(at * 60.0), done = cooking.x;
    c *= mix(vec3(1.0), vec3(1.0, 0.84, 0.58), done);
    vec3 toasted = mix(c * vec3(0.62, 0.34, 0.17), vec3(0.30, 0.10, 0.02), 0.35);
    c = mix(c, toasted, 0.8 * done * smoothstep(0.95 - 0.4 * done, 1.35 - 0.4 * done, spot + 0.15 * open));

    if (cooking.w > 0.0)
    {
        float bar = smoothstep(0.29, 0.37, 0.5 - abs(fract((at.z + 0.25 * at.x) * 16.7) - 0.5) + 0.05 * (spot - 0.5));
        c *= mix(vec3(1.0), vec3(0.94, 0.68, 0.40), 0.7 * done);
        c += done * max(c.r - 2.2 * c.g, 0.0) * vec3(-0.45, 0.10, 0.01);   // pink meat turns brown, not red
        c = mix(c, vec3(0.07, 0.02, 0.006), 0.78 * cooking.w * bar * smoothstep(0.12, 0.75, done));
    }

    vec3 raw = c * vec3(1.05, 0.78, 0.30);
    c = mix(c, raw, cooking.y);
    roughness = mix(roughness, 0.2, max(cooking.y, 0.8 * done));

    c = mix(c, coat.rgb, coat.a);
    float covered = smoothstep(0.0, 0.12, cooking.z * 1.12 - spot);
    return mix(c, nextCoat.rgb, nextCoat.a * covered);
}
#endif
#ifdef RICE
// white; with egg; with vegetables; with soy sauce
vec3 stage(vec3 c, vec3 at, float number)
{
    float egg = smoothstep(0.55, 0.65, patches(at * 70.0)), green = smoothstep(0.74, 0.78, patches(at * 110.0 + 3.0)), orange = smoothstep(0.74, 0.78, patches(at * 110.0 + 9.0));
    if (number >= 1.0) c = mix(c * vec3(1.0, 0.93, 0.74), vec3(0.93, 0.55, 0.07), 0.9 * egg);
    if (number >= 2.0) c = mix(mix(c, vec3(0.15, 0.48, 0.06), green), vec3(0.95, 0.25, 0.03), orange);
    if (number >= 3.0) c *= vec3(0.85, 0.62, 0.38);
    return c;
}

vec3 prepare(vec3 c, vec3 at, float open, inout float roughness)
{
    float mixed = smoothstep(0.0, 0.25, cooking.z * 1.25 - patches(at * 45.0));
    return mix(stage(c, at, cooking.x), stage(c, at, cooking.x + 1.0), mixed);
}
#endif
#ifdef LIQUID
// two colours that are stirred together
vec3 prepare(vec3 c, vec3 at, float open, inout float roughness)
{
    roughness = 0.12;
    float far = length(at.xz), turn = atan(at.x, at.z) + cooking.w * 12.0 - far * 60.0;
    float ribbon = smoothstep(-0.3, 0.3, sin(2.0 * turn)) * smoothstep(0.0, 0.02, far);
    vec3 stirred = sqrt(c * coat.rgb);   // as colours of food mix: milk and chocolate don't turn grey
    return mix(c, mix(mix(c, coat.rgb, ribbon), stirred, cooking.w), coat.a);
}
#endif
