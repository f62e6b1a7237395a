#:package SkiaSharp
#:package SkiaSharp.NativeAssets.Linux
#:property PublishAot=false

// Puts the five pictures that postcard.visit takes side by side, for the README:
//     bash .ci/run tests/Visits/postcard.visit && dotnet run docs/postcard.cs
using SkiaSharp;

const int Width = 320, Height = 569, Gap = 12;

var pictures = Enumerable.Range(1, 5).Select(i => SKImage.FromEncodedData($"artifacts/ci/postcard/{i}.png")).ToList();
using var strip = new SKBitmap(pictures.Count * (Width + Gap) - Gap, Height);
using var canvas = new SKCanvas(strip);
canvas.Clear(SKColors.White);
for (int i = 0; i < pictures.Count; i++)
    canvas.DrawImage(pictures[i], SKRect.Create(i * (Width + Gap), 0, Width, Height), new SKSamplingOptions(SKCubicResampler.Mitchell));
using var file = File.Create("docs/postcard.jpg");
strip.Encode(file, SKEncodedImageFormat.Jpeg, quality: 88);
